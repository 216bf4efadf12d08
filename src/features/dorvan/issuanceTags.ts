export enum DorvanTags {
  /** a step is under way */
  Loading = "Loading",
  /** a document is being issued */
  Issuing = "Issuing"
}

/** The one thing that is used of React for the browser, which React Native keeps to itself. */
declare module "react-dom" {
  export const createPortal: (
    children: import("react").ReactNode,
    container: Element
  ) => import("react").ReactPortal;
}

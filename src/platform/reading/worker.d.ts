declare namespace NodeJS {
  interface Require {
    /** the address of a module that is built as a script of its own, for a worker */
    unstable_resolveWorker(name: string): string;
  }
}

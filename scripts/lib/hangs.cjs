/** Ends a run of Jest that hangs. Its own time-outs can't reach a test that never lets go of its process. */
const QUIET_MS = 10 * 60_000;

module.exports = class {
  running = new Set();
  failed = [];

  expectMore() {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      console.error(
        [
          "Nothing has ended for ten minutes. Still running:",
          ...this.running,
          ...(this.failed.length > 0 ? ["\nFailed before:", ...this.failed] : [])
        ].join("\n")
      );
      for (const handle of process._getActiveHandles()) {
        // what hangs would outlive this process
        handle.kill?.("SIGKILL");
      }
      process.exit(1);
    }, QUIET_MS);
  }

  onRunStart() {
    this.expectMore();
  }

  onTestFileStart({ path }) {
    this.running.add(path);
  }

  onTestCaseResult({ path }, { status, fullName, failureMessages }) {
    if (status === "failed") {
      this.failed.push(`${path}: ${fullName}`, ...failureMessages);
    }
    this.expectMore();
  }

  onTestFileResult({ path }) {
    this.running.delete(path);
    this.expectMore();
  }

  onRunComplete() {
    clearTimeout(this.timer);
  }
};

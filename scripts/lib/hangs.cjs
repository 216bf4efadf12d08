/** Ends a run of Jest that hangs. Its own time-outs can't reach a test that never lets go of its process. */
const QUIET_MS = 10 * 60_000;

module.exports = class {
  running = new Set();

  expectMore() {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      console.error(
        ["Nothing has ended for ten minutes. Still running:", ...this.running].join("\n")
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

  onTestFileResult({ path }) {
    this.running.delete(path);
    this.expectMore();
  }

  onRunComplete() {
    clearTimeout(this.timer);
  }
};

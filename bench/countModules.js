// Runs in the page before the app: counts its modules, each when something of it is first needed.
{
  let define;
  window.modulesRun = 0;
  Object.defineProperty(window, "__d", {
    configurable: true,
    set: bundler => {
      define = (factory, ...others) =>
        bundler(
          (...args) => {
            window.modulesRun += 1;
            return factory(...args);
          },
          ...others
        );
    },
    get: () => define
  });
}

/** How a page is built. */
export class BuilderConfig {
  /** The page shows its options after each pass of the tasks. */
  autoReloadView = true;

  static newBuilder() {
    const config = new BuilderConfig();
    const builder = {
      setAutoReloadView(flag: boolean) {
        config.autoReloadView = flag;
        return builder;
      },
      build: () => config,
    };
    return builder;
  }
}

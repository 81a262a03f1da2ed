import { BuilderTask } from './BuilderTask';

/** Holds the tasks of one option together. */
export class StaticBuilderTask extends BuilderTask<void> {
  constructor() {
    super('Static');
  }

  protected async run(): Promise<void> {}
}

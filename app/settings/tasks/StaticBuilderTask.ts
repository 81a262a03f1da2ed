import { BuilderTask } from './BuilderTask';

/** Holds the tasks of one option together. */
export class StaticBuilderTask extends BuilderTask<void> {
  constructor(...tasks: BuilderTask[]) {
    super('Static');
    for (const task of tasks) this.addSubTask(task);
  }

  protected async run(): Promise<void> {}
}

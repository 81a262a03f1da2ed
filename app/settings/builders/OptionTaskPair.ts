import type { BaseOption } from '../options/BaseOption';
import type { BuilderTask } from '../tasks/BuilderTask';

/** An option with the tasks that fill it in. */
export interface OptionTaskPair<Option extends BaseOption = BaseOption> {
  option: Option;
  task: BuilderTask;
}

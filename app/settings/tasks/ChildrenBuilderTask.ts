import { BaseOption } from '../options/BaseOption';
import type { GroupOption } from '../options/GroupOption';
import type { BuilderTask } from './BuilderTask';
import { StaticBuilderTask } from './StaticBuilderTask';

/** An option with the task that fills it in. */
export interface OptionTaskPair<Option extends BaseOption = BaseOption> {
  option: Option;
  task: BuilderTask;
}

/** Nothing stands for a child that this page doesn't have. */
export type Child = BaseOption | OptionTaskPair | false | null | undefined;

/** Puts children, some with tasks of their own, into a group. */
export class ChildrenBuilderTask extends StaticBuilderTask {
  readonly children: OptionTaskPair[];

  constructor(...children: Child[]) {
    super();
    this.children = children
      .filter((child) => !!child)
      .map((child) => (child instanceof BaseOption ? { option: child, task: new StaticBuilderTask() } : child));
    for (const { task } of this.children) this.addSubTask(task);
  }

  override prepare(group: BaseOption): void {
    super.prepare(group);
    (group as GroupOption).children = this.children.map(({ option }) => option);
  }

  protected override prepareSubTask(_group: BaseOption, task: BuilderTask, index: number): void {
    const child = this.children[index];
    if (child) task.prepare(child.option);
  }
}

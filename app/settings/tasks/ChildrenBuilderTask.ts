import type { OptionTaskPair } from '../builders/OptionTaskPair';
import type { BaseOption } from '../options/BaseOption';
import type { GroupOption } from '../options/GroupOption';
import type { BuilderTask, Fits } from './BuilderTask';
import { StaticBuilderTask } from './StaticBuilderTask';

/** Nothing stands for a child that this page doesn't have. */
export type MaybePair = OptionTaskPair | false | null | undefined;

/** Puts children with tasks of their own into a group. */
export class ChildrenBuilderTask extends StaticBuilderTask {
  readonly children: OptionTaskPair[];

  constructor(...children: MaybePair[]) {
    super();
    this.children = children.filter((child) => !!child);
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

// Only groups have children.
export interface ChildrenBuilderTask extends Fits<GroupOption> {}

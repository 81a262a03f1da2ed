import { Entity } from '@/framework/records/Entity';
import type { Id } from '@/framework/records/Id';

export class QuestionType extends Entity {
  questionType: Id = '';
  name = '';
  /** The device asks such questions. */
  choose = false;
}

/** Types of questions that belong together. The same type can stand in several groups. */
export class QuestionTypeGroup extends Entity {
  groupName = '';
  questionTypes: QuestionType[] = [];

  protected override complete(): void {
    this.questionTypes = QuestionType.entitysWithArray(this.questionTypes);
  }
}

/** Switches a type in every group. */
export const switchType = (groups: readonly QuestionTypeGroup[], type: Id, choose: boolean): QuestionTypeGroup[] =>
  groups.map((group) =>
    QuestionTypeGroup.copy(group, {
      questionTypes: group.questionTypes.map((each) =>
        each.questionType === type ? QuestionType.copy(each, { choose }) : each,
      ),
    }),
  );

/** As they stand in the groups: one that stands in two of them is named twice. */
export const chosenTypes = (groups: readonly QuestionTypeGroup[]): Id[] =>
  groups.flatMap(({ questionTypes }) =>
    questionTypes.filter(({ choose }) => choose).map(({ questionType }) => questionType),
  );

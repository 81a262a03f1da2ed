import { GroupDetailType, PunchType } from '../../GroupConsts';

interface SectionTab {
  code: GroupDetailType;
  name: string;
}

const { Award, Intro, Resource, Outline, Topic } = GroupDetailType;

const TABS: Record<PunchType, SectionTab[]> = {
  [PunchType.course]: [
    { code: Award, name: '奖励' },
    { code: Intro, name: '详情' },
    { code: Outline, name: '大纲' },
    { code: Topic, name: '评论' },
  ],
  [PunchType.daily]: [
    { code: Intro, name: '介绍' },
    { code: Resource, name: '熏陶' },
    { code: Outline, name: '大纲' },
    { code: Topic, name: '评论' },
  ],
  [PunchType.activity]: [
    { code: Award, name: '奖励' },
    { code: Intro, name: '详情' },
  ],
};

/** The tabs that lead to sections of a page, as far as it has these. */
export const sectionTabs = (type: PunchType, sections: readonly GroupDetailType[]): SectionTab[] =>
  TABS[type].filter(({ code }) => sections.includes(code));

/** Where each section begins, by the heights of those above it. */
export function sectionOffsets(
  sections: readonly GroupDetailType[],
  heights: Partial<Record<GroupDetailType, number>>,
): Map<GroupDetailType, number> {
  let offset = 0;
  return new Map(
    sections.map((section) => {
      const start = offset;
      offset += heights[section] ?? 0;
      return [section, start];
    }),
  );
}

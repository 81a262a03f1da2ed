/**
 * Keeps sideways and stepwise scrolling inside the few components that are excluded below. The
 * names stand in a regular expression for the selector, which tries them on a plain tag and on the
 * last part of a dotted one, so `Animated.FlatList` is caught like `FlatList`.
 */
const LISTS = '/^(ScrollView|FlatList|SectionList)$/';

const restrictedSyntax = [
  {
    selector: `JSXOpeningElement:matches([name.name=${LISTS}], [name.property.name=${LISTS}]) > JSXAttribute[name.name=/^(horizontal|pagingEnabled|snapTo.*)$/]`,
    message:
      'What scrolls sideways or in steps is a `ScrollRow`, a `Carousel` or a `Pager`: they do so on both systems.',
  },
];

/** A row that scrolls sideways needs more than `horizontal` on phones, which a browser doesn't show. */
export const scrollRules = {
  files: ['app/**/*.tsx'],
  excludeFiles: ['app/widgets/lists/ScrollRow.tsx', 'app/widgets/common/SnapScroll.tsx', 'app/widgets/tabs/Pager.tsx'],
  rules: { 'app/no-restricted-scrolling': ['error' as const, ...restrictedSyntax] },
};

/**
 * One line for each way in: `horizontal`, a prop that begins with `snapTo`, and a dotted tag.
 */
export const SCROLLING_LINES = [
  "import { ScrollView } from 'react-native'; export const row = <ScrollView horizontal />;",
  "import { ScrollView } from 'react-native'; export const wheel = <ScrollView snapToInterval={40} />;",
  "import { Animated } from 'react-native'; export const row = <Animated.FlatList horizontal data={[]} renderItem={null} />;",
];

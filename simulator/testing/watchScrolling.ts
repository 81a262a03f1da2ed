import { ScrollView, type ScrollViewInstance } from 'react-native';

/** Where the app's own code scrolls to from here on, in whichever scroll view. */
export function watchScrolling() {
  const Scroller = ScrollView as unknown as new (props: object) => ScrollViewInstance;
  return jest.mocked(new Scroller({}).scrollTo).mockClear().mock;
}

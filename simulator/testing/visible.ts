import type { screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

export type Element = typeof screen.container;

const isHidden = ({ props }: Element): boolean =>
  [props['aria-hidden'], props.accessibilityElementsHidden, props.inert].includes(true) ||
  StyleSheet.flatten(props.style)?.display === 'none';

/** What comes for a moment, such as a toast. */
const isMoment = ({ props }: Element): boolean => props.accessibilityLiveRegion === 'polite';

/** All that can be seen, from the back to the front. */
export function findVisible(element: Element, found: (Element | string)[] = []): (Element | string)[] {
  if (isHidden(element) || isMoment(element)) return found;
  found.push(element);
  for (const child of element.children) {
    if (typeof child === 'string') found.push(child);
    else findVisible(child, found);
  }
  return found;
}

export const textsOf = (element: Element): string[] => findVisible(element).filter((node) => typeof node === 'string');

/*
 * Presses the last button of each way that writes something twice in a row, and reports a request
 * that was sent twice with the same content.
 */
import { fireEvent } from '@testing-library/react-native';
import { settle, wait } from '../openScreen';
import type { Step } from './survey';
import type { Visitor } from './Visitor';

const AFTERWARDS_MS = 5000;

/** A thumb taps twice before the page has shown anything: what it asks for is written once. */
export async function tapTwice(visitor: Visitor, steps: Step[]): Promise<string[]> {
  const problems: string[] = [];
  for (const { way } of steps.filter(({ written }) => written.length > 0)) {
    await visitor.open(way.slice(0, -1));
    // Counted after the buttons before it were pressed, so that what those wrote is left out.
    const before = visitor.written.length;
    const element = visitor.findElement(way.at(-1)!);
    if (!element) continue;
    // Both taps share one settle and the element found before the first.
    await settle(async () => {
      await fireEvent.press(element);
      await fireEvent.press(element);
    });
    await wait(AFTERWARDS_MS);
    const sent = visitor.written.slice(before).map((request) => JSON.stringify(request));
    const twice = sent.find((request, index) => sent.indexOf(request) < index);
    if (twice) problems.push(`${way.join(' > ')} twice: ${twice.slice(0, 200)}`);
  }
  return problems;
}

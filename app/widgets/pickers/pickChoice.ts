import type { Screen } from '../facade/overlays';
import { closestIndex } from './closestIndex';
import { pickRows } from './pickRows';

interface ChoiceOptions<Value> {
  title?: string;
  /** The first is shown when there is no `value` yet. */
  choices: readonly { value: Value; label: string | number }[];
  /** Numbers and their texts are the same choice. */
  value?: unknown;
}

/**
 * One of a few choices. Answers the value as it stands in the list, and nothing when the user leaves.
 *
 *     const mode = await pickChoice(this, { title: '默认模式', choices: MODES, value: period.mode });
 *     if (mode !== undefined) ...
 */
export async function pickChoice<Value>(
  screen: Screen,
  { title, choices, value }: ChoiceOptions<Value>,
): Promise<Value | undefined> {
  if (choices.length === 0) return undefined;
  const row = closestIndex(
    choices.map((choice) => String(choice.value)),
    String(value),
  );
  const labels = choices.map(({ label }) => String(label));
  const rows = await pickRows(screen, title, [{ labels, row }]);
  return rows && choices[rows[0] as number]?.value;
}

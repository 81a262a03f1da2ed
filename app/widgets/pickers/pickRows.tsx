import type { Screen } from '../facade/overlays';
import { openPicker, type Refuse } from './openPicker';

interface WheelTexts {
  labels: readonly string[];
  /** Where the wheel starts. */
  row: number;
}

/** Opens wheels of texts and answers the row of each. What they show is what counts, also when nobody turned them. */
export function pickRows(
  screen: Screen,
  title: string | undefined,
  wheels: readonly WheelTexts[],
  refuse?: Refuse<number[]>,
): Promise<number[] | undefined> {
  const { NumberPicker } = require('./NumberPicker') as typeof import('./NumberPicker');
  const data = wheels.map(({ labels }) => labels.map((label, value) => ({ label, value })));
  const rows = wheels.map(({ row }) => row);
  return openPicker(screen, refuse, ({ onAnswer, onCancel }) => (
    <NumberPicker
      title={title}
      data={data}
      initValue={rows}
      onOk={(values) => onAnswer(values.map(Number))}
      onCancel={onCancel}
    />
  ));
}

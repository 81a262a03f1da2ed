/*
 * Lays out a wrapping row of buttons from a table of names and functions, for samples that open
 * over a page. `openerSample` packs such a table as a gallery entry; the page's controller arrives
 * when the entry is rendered and goes to the function of the pressed button.
 */
import { StyleSheet, View } from 'react-native';
import { type BaseController, DApplication } from '@/framework';
import { NButton } from '../basic/NButton';
import type { WidgetSample } from '../gallery';

/**
 * The key is both the label and the React key. Buttons keep the order of the table, except that
 * whole-number names such as '2' would come first.
 */
export type Openers = Record<string, (controller: BaseController) => void>;

interface OpenerButtonsProps {
  controller: BaseController;
  openers: Openers;
}

/** Shows what a callback of the sample got. */
export const tell = (...values: unknown[]): void =>
  DApplication.showToast(values.map((value) => (typeof value === 'string' ? value : JSON.stringify(value))).join(' '));

/** Samples of what opens over the page: a button for each state. */
export function OpenerButtons({ controller, openers }: OpenerButtonsProps) {
  return (
    <View style={styles.buttons}>
      {Object.entries(openers).map(([name, open]) => (
        <NButton
          key={name}
          isBordered
          text={name}
          style={styles.button}
          textStyle={styles.text}
          onPress={() => open(controller)}
        />
      ))}
    </View>
  );
}

export const openerSample = (title: string, openers: Openers): WidgetSample => ({
  title,
  // Nothing opens while rendering; a function runs only on a press.
  render: (controller) => <OpenerButtons controller={controller} openers={openers} />,
});

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, paddingHorizontal: 16 },
  button: { height: 36 },
  text: { fontSize: 14 },
});

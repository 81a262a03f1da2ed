/*
 * Draws the row of a ring with a play button where the icon would be. The button plays nothing
 * itself: it reports an event, and whoever handles the row's events has to start the sound.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import { CheckableOptionItem } from '../../../items/CheckableOptionItem';
import type { CheckableOption } from '../../../options/CheckableOption';

/**
 * Shared with the handler of the row's events, which can tell listening from choosing by it.
 */
export const PLAY_RING = 'playRing';

/** A ring of the list: it can be heard before it is chosen. */
export class RingOptionItem extends CheckableOptionItem {
  /**
   * The label carries the ring's name, as in 试听风铃, because the picture is the same in each row and
   * couldn't tell them apart.
   */
  protected override renderIcon({ name }: CheckableOption): ReactNode {
    return (
      <Button
        accessibilityLabel={`试听${name}`}
        style={styles.button}
        onPress={() => this.notifyMutualProduced(PLAY_RING)}
      >
        <Image source={G_IMAGE('record_note_icon_play.png') as number} contentFit="contain" style={styles.icon} />
      </Button>
    );
  }
}

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch', justifyContent: 'center', paddingLeft: 15 },
  icon: { width: 28, height: 28 },
});

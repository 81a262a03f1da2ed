/*
 * Draws a fixed card with a picture, a short text and a button. The option supplies none of what
 * is shown; it matters only when the button is pressed and the base class reports it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Image } from '@/widgets/basic/Image';
import { NButton } from '@/widgets/basic/NButton';
import type { EmptyOption } from '../options/EmptyOption';
import { BaseOptionItem } from './BaseOptionItem';

/** Invites the user to add content. */
export class EmptyOptionItem extends BaseOptionItem<EmptyOption> {
  /**
   * Only the button reacts, not the whole card. It passes no event name, so the option's own event
   * is reported.
   */
  renderOption(): ReactNode {
    return (
      <View style={styles.card}>
        <Image source={G_IMAGE('baidu_empty.png') as number} contentFit="contain" style={styles.picture} />
        <Text style={styles.text}>还没内容哦</Text>
        <NButton
          text="添加内容"
          leftImage={<Image source={G_IMAGE('add_white.png') as number} style={styles.plus} />}
          style={styles.button}
          textStyle={styles.buttonText}
          onPress={() => this.notifyMutualProduced()}
        />
      </View>
    );
  }
}

/**
 * The card has its own radius and doesn't follow the corners given by the group.
 */
const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingVertical: 20, borderRadius: 16, backgroundColor: '#FFF' },
  picture: { width: 89, height: 52 },
  text: { marginVertical: 12, fontSize: 15, color: '#BDBDBD' },
  button: { width: 130, height: 30 },
  buttonText: { fontSize: 14 },
  plus: { width: 20, height: 20, marginRight: 4 },
});

/*
 * Draws a picture, a name and a list of text buttons taken from the option's `ext`. A press goes
 * through the base class under the pressed button's name instead of the option's own event.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Image } from '@/widgets/basic/Image';
import type { ImageButtonsOption } from '../options/ImageButtonsOption';
import { BaseOptionItem } from './BaseOptionItem';

/** A picture with buttons below; a press reports the name of the button. */
export class ImageButtonsOptionItem extends BaseOptionItem<ImageButtonsOption> {
  /**
   * Without an icon the picture area stays empty but keeps its height, and without `ext` there are
   * no buttons.
   */
  renderOption({ icon, name, ext }: ImageButtonsOption): ReactNode {
    return (
      <View style={styles.card}>
        <Image
          source={icon ? (G_URI_IMAGE(icon) as { uri: string }) : null}
          contentFit="contain"
          style={styles.picture}
        />
        <Text style={styles.name}>{name}</Text>
        {ext?.map((button) => (
          <Button key={button.name} style={styles.button} onPress={() => this.notifyMutualProduced(button.name)}>
            <Text style={styles.text}>
              {button.remark}
              <Text style={[styles.buttonName, button.color !== undefined && { color: button.color }]}>
                {button.name}
              </Text>
            </Text>
          </Button>
        ))}
      </View>
    );
  }
}

/**
 * The picture's height follows from its width: 345 wide gives 213 high. The button name's default
 * colour applies unless the button brings its own.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    paddingTop: 29,
    paddingBottom: 15,
    borderWidth: Math.max(2, G_DP(2)),
    borderColor: '#FFF',
    borderRadius: 16,
    backgroundColor: '#FFF',
    overflow: 'hidden',
  },
  picture: { width: '100%', aspectRatio: 345 / 213 },
  name: { marginTop: 15, marginBottom: 5, marginHorizontal: 15, fontSize: 16, textAlign: 'center', color: '#26323F' },
  button: { minHeight: 40, justifyContent: 'center', paddingHorizontal: 15 },
  text: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: '#7A8A99' },
  buttonName: { color: '#5A9CE9' },
});

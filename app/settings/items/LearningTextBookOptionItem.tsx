/*
 * Draws a textbook as a card: the cover, the name, an optional second line and a note while the
 * value waits to be applied. A press on the cover goes out through the inherited
 * notifyMutualProduced, and nothing here changes the option itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { BookImage } from '@/widgets/books/BookImage';
import type { LearningTextBookOption } from '../options/LearningTextBookOption';
import { BaseOptionItem } from './BaseOptionItem';
import { WaitApplyText } from './WaitApplyText';

/**
 * Worked out once, when the module loads. A window 375 wide gives (375 - 75) / 3 = 100, and the
 * cover is then 134 high.
 */
const COVER_WIDTH = (G_WIN_WIDTH - 75) / 3;

/** The textbook that the child learns with. */
export class LearningTextBookOptionItem extends BaseOptionItem<LearningTextBookOption> {
  renderOption({ icon, mask, name, subName, waitApply }: LearningTextBookOption): ReactNode {
    // An empty subName must become null, because React Native takes strings only inside a Text,
    // not straight in a View.
    return (
      <View style={styles.card}>
        <BookImage
          img={G_URI_IMAGE(icon)}
          mask={mask}
          imageWidth={COVER_WIDTH}
          imageHeight={COVER_WIDTH * 1.34}
          accessibilityLabel={name}
          onPress={() => this.notifyMutualProduced()}
        />
        <Text style={styles.name}>{name}</Text>
        {subName ? <Text style={styles.subName}>{subName}</Text> : null}
        {waitApply && <WaitApplyText style={styles.wait} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingVertical: 20, paddingHorizontal: 15, borderRadius: 16, backgroundColor: '#FFF' },
  name: { marginTop: 12, fontSize: 16, textAlign: 'center', color: '#26323F' },
  subName: { marginTop: 6, fontSize: 14, textAlign: 'center', color: ViewProps.COLOR_SUBTITLE },
  wait: { marginTop: 6, fontSize: 16, color: ViewProps.COLOR_BODY_MINOR },
});

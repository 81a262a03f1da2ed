/*
 * Shows the coins won on a blue card, with a grey button to stop and a standard one to go on. The
 * card starts 60 below the top of the dialog, and a banner is laid over its upper edge. Both
 * presses go to the owner, which also has to remove the card.
 */
import { StyleSheet, View } from 'react-native';
import { Text, useHWContext } from '@/framework';
import { Image } from '../basic/Image';
import { NButton } from '../basic/NButton';

interface MissionFinishedCardProps {
  /** The coins that the mission brought. */
  coins: number | string;
  onCancelPress: () => void;
  onContinuePress: () => void;
}

/**
 * `as const` keeps this a fixed pair instead of an array of any length, as a gradient needs at
 * least two colours.
 */
const GREY = ['#F2F6FA', '#DAE0E6'] as const;

/** A mission is done, and the next one waits. */
export function MissionFinishedCard({ coins, onCancelPress, onContinuePress }: MissionFinishedCardProps) {
  // The value isn't needed, but a change of the context renders the card again with new widths.
  useHWContext();
  // One style for both buttons, so they stay equally wide whatever their texts are.
  const buttonStyle = { width: G_PD_WIDTH(100), height: 34 };
  return (
    <View style={styles.dialog}>
      <View style={[styles.card, { width: G_PD_WIDTH(280) }]}>
        <Image
          source={G_IMAGE('icon_mission_finished_coin_1.png') as number}
          contentFit="contain"
          style={styles.coin}
        />
        <Text style={styles.text}>{`获取${coins}Vel币！\n成功开启下一关~`}</Text>
        <View style={styles.buttons}>
          <NButton
            text="不了"
            linearColors={GREY}
            style={buttonStyle}
            textStyle={[styles.buttonText, styles.greyText]}
            onPress={onCancelPress}
          />
          <NButton text="继续任务" style={buttonStyle} textStyle={styles.buttonText} onPress={onContinuePress} />
        </View>
      </View>
      <Image source={G_IMAGE('icon_mission_finished_tag_1.png') as number} contentFit="contain" style={styles.banner} />
    </View>
  );
}

/**
 * The numbers depend on each other. The banner is 111 high and the card begins at 60, so they
 * overlap by 51; the card's top padding of 60 leaves 9 between the banner and the coin. The banner
 * comes last in the dialog and is therefore drawn over the card.
 */
const styles = StyleSheet.create({
  dialog: { alignItems: 'center' },
  card: {
    marginTop: 60,
    paddingTop: 60,
    paddingBottom: 24,
    borderRadius: 14,
    alignItems: 'center',
    backgroundColor: '#4DBDFF',
  },
  coin: { width: 133, height: 137 },
  text: { marginTop: 8, textAlign: 'center', fontSize: 17, lineHeight: 26, fontWeight: '600', color: '#fff' },
  buttons: { flexDirection: 'row', gap: 20, marginTop: 20 },
  buttonText: { fontSize: 15 },
  greyText: { color: '#596C80' },
  banner: { position: 'absolute', top: 0, width: 196, height: 111 },
});

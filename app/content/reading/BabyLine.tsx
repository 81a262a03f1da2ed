/*
 * Draws a child's picture in a white ring, with the name and the age beside it. Without a birthday
 * the age line is left out and the name stands alone. A missing or empty day goes to formatAge as
 * undefined.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import type { BabyEntity } from '@/domain/babies/BabyEntity';
import { Text, Utils } from '@/framework';
import { BabyPicture } from './BabyPicture';
import { WHITE_TEXT } from './whiteText';

interface BabyLineProps {
  baby: BabyEntity;
  /** The age is told for this day. */
  day?: dayjs.ConfigType;
  /** It stands on the sunny ground itself. */
  isWhite?: boolean;
}

/** Whose report it is, and how old the child was. */
export const BabyLine = ({ baby, day, isWhite }: BabyLineProps) => (
  <View style={styles.line}>
    <View style={styles.ring}>
      <BabyPicture baby={baby} size={SIZE} />
    </View>
    <View style={styles.texts}>
      <Text numberOfLines={1} style={[styles.name, isWhite && WHITE_TEXT]}>
        {baby.getName()}
      </Text>
      {baby.getBirthday() !== '' && (
        <Text numberOfLines={1} style={[styles.age, isWhite && WHITE_TEXT]}>
          {Utils.formatAge(baby.getBirthday(), day ? dayjs(day) : undefined)}
        </Text>
      )}
    </View>
  </View>
);

/**
 * Read only when the component renders, so it may stand below it, but styles needs it at load and
 * has to follow. As the ring's radius it exceeds half of the ring's width, SIZE plus 4, which
 * makes the ring round.
 */
const SIZE = G_PD_WIDTH(50);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  ring: { padding: 2, borderRadius: SIZE, backgroundColor: '#FFF' },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: 17, lineHeight: 24, fontWeight: '600', color: '#26323F' },
  age: { fontSize: 13, lineHeight: 18, color: '#596C80' },
});

import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { InputRow } from '@/widgets/basic/InputRow';

export const SHORT_NUMBER_TIP =
  '亲情号/短号：SIM卡之间办理的通话优惠套餐，可互相拨打2-6位数的短号进行通话。未开通，不要填写。';

const LONGEST = 6;

export const isShortNumberWrong = (number: string): boolean =>
  number !== '' && (number.length < 2 || number.length > LONGEST);

interface ShortNumberRowProps {
  value: string;
  placeholder: string;
  /** The parent has not read yet what the number is: a press explains it first. */
  onExplain?: () => void;
  onChangeText: (number: string) => void;
}

/** The number of a family's calling plan. */
export const ShortNumberRow = ({ onExplain, ...input }: ShortNumberRowProps) => (
  <InputRow title="亲情号" keyboardType="number-pad" maxLength={LONGEST} onCoverPress={onExplain} {...input} />
);

export const ShortNumberNote = () => <Text style={styles.note}>{SHORT_NUMBER_TIP}</Text>;

const styles = StyleSheet.create({
  note: { ...ViewProps.TEXT_SMALL, marginTop: 10, marginHorizontal: 2 * ViewProps.SPACE },
});

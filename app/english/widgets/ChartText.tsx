import { Text, type TextProps } from 'react-native-svg';
import { DRAWN_FONT } from '@/framework/style/drawnFont';

/** A number in a chart. */
export const ChartText = (props: TextProps) => <Text fontFamily={DRAWN_FONT} fontSize={11} {...props} />;

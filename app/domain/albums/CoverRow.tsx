import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { Row } from '@/widgets/basic/Row';

interface CoverRowProps {
  title: string;
  cover?: ImageSourcePropType;
  lines?: string;
  onPress: () => void;
}

/** A card with a cover and a name, for lists of collections and the like. */
export const CoverRow = ({ title, cover, lines, onPress }: CoverRowProps) => (
  <Card>
    <Row
      title={title}
      lines={lines}
      left={<ImageView needPlaceholder source={cover} style={styles.cover} />}
      onPress={onPress}
    />
  </Card>
);

const styles = StyleSheet.create({ cover: { width: 56, height: 56, borderRadius: ViewProps.CORNER_SMALL } });

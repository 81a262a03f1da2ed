/*
 * Puts a title, a free part from the caller and a row of figures on one card, in this order. Each
 * of the three can be missing, and the others then move up.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { GroupHeader } from '@/widgets/common/GroupHeader';
import type { MemoryUnitEntity } from '../records/MemoryUnitEntity';
import { MemoryUnitCell } from './MemoryUnitCell';

interface MemoryDataCellProps {
  /**
   * Without items no figures are drawn, so their empty ground does not show under the title.
   */
  entity: MemoryUnitEntity;
  /**
   * The link at the right belongs to the title's row, so without a title `moreText` is not shown
   * either.
   */
  title?: string;
  /** At the right of the title, as "了解详情". */
  moreText?: string;
  /**
   * The link appears because of `moreText`, not because of this handler: a text given alone draws
   * a button that does nothing.
   */
  onPressMore?: () => void;
  /** Stands between the title and the figures. */
  renderHeader?: () => ReactNode;
}

/** A block of a report on a card. */
export const MemoryDataCell = ({ entity, title, moreText, onPressMore, renderHeader }: MemoryDataCellProps) => (
  <Card isPadded>
    {title ? (
      <GroupHeader
        title={title}
        style={styles.header}
        component={
          moreText && (
            <Button accessibilityLabel={`${title} ${moreText}`} style={styles.more} onPress={onPressMore}>
              <Text noFit style={ViewProps.TEXT_NOTE}>
                {moreText}
              </Text>
              <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
            </Button>
          )
        }
      />
    ) : null}
    {renderHeader?.()}
    {entity.items.length > 0 && <MemoryUnitCell cell={entity} style={styles.figures} />}
  </Card>
);

/**
 * The link is as high as the header, which lets a press land anywhere in the height of the row.
 */
const styles = StyleSheet.create({
  header: { height: 28 },
  more: { height: 28, flexDirection: 'row', alignItems: 'center', gap: 4 },
  arrow: { width: 8, height: 11 },
  figures: { marginTop: 12 },
});

/*
 * Draws one row of a day's plan: the time, a dot on a dashed line, and a card with title, details
 * and icon. The details are first gathered as pairs of text and colour, then drawn without the
 * empty ones. The row holds no state; whether its time has passed is worked out while it renders,
 * so the dot changes only with the next render.
 */
import { StyleSheet, View } from 'react-native';
import type { ScheduleItem } from '@/domain/weekPlan/ScheduleItem';
import { repetitionOf } from '@/domain/weekPlan/weekdays';
import { Text, ViewProps } from '@/framework';
import { deviceTime } from '@/framework/utils/zones';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import type { DayTab } from './dayTabs';

interface SchedulePlanCellProps {
  item: ScheduleItem;
  tab: DayTab;
  onPress: () => void;
}

/**
 * Keyed by the text of statusInfo itself; a status not listed here gets COLOR_WARNING below.
 */
const STATUS_COLORS: Record<string, string> = { 未完成: ViewProps.COLOR_MAIN, 已完成: '#7ADC64' };

/**
 * Compares minutes after midnight by the device's clock. An item at 8:30 is 510: at 8:30 it is not
 * over yet, at 8:31 (511) it is.
 */
const isOver = ({ hour, minutes }: ScheduleItem, now = deviceTime()): boolean =>
  hour * 60 + minutes < now.getHours() * 60 + now.getMinutes();

/** One thing of the day, at its time. */
export function SchedulePlanCell({ item, tab, onPress }: SchedulePlanCellProps) {
  const { contentTitle, listTitle, typeName, label, statusInfo, info, remindType } = item;
  const days = item.daysOf(tab.day);
  // With no days there is nothing to name, and a punch_course goes without this line whatever its
  // days.
  const repetition = remindType === 'punch_course' || days.length === 0 ? '' : repetitionOf(days);
  // An empty label, repetition or contentTitle makes its whole entry '', prefix included, and the
  // check at drawing drops it.
  const lines: [text: string, color?: string][] = [
    [listTitle],
    [label && `备注：${label}`],
    [repetition && `重复：${repetition}`],
    [statusInfo, STATUS_COLORS[statusInfo] ?? ViewProps.COLOR_WARNING],
    [contentTitle && typeName],
    [info, ViewProps.COLOR_MAIN],
  ];
  // When typeName has to serve as the title, the empty contentTitle keeps it out of the lines, so
  // it isn't shown twice.
  const title = contentTitle || typeName;
  return (
    <View style={styles.row}>
      <Text noFit style={styles.time}>
        {item.time}
      </Text>
      <View style={styles.timeline}>
        <View style={styles.dots} />
        <View style={[styles.dot, tab.isToday && isOver(item) && styles.passed]} />
      </View>
      <Button accessibilityLabel={`${item.time} ${title}`} style={styles.card} onPress={onPress}>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={ViewProps.TEXT_TITLE}>
            {title}
          </Text>
          {lines.map(
            ([text, color], index) =>
              text !== '' && (
                <Text key={index} numberOfLines={1} style={[ViewProps.TEXT_SMALL, color !== undefined && { color }]}>
                  {text}
                </Text>
              ),
          )}
        </View>
        <ImageView source={G_URI_IMAGE(item.iconUrl)} style={styles.icon} />
        <ImageView source={G_IMAGE('icon_arrow_right_solid.png')} style={styles.arrow} />
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 96, flexDirection: 'row', paddingRight: ViewProps.SPACE },
  time: { ...ViewProps.TEXT_SMALL, width: 56, alignSelf: 'center', textAlign: 'center' },
  timeline: { width: 12, alignItems: 'center', justifyContent: 'center' },
  dots: { position: 'absolute', top: 0, bottom: 0, borderLeftWidth: 1, borderStyle: 'dashed', borderColor: '#DEDEDE' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#DEDEDE' },
  passed: { backgroundColor: ViewProps.COLOR_MAIN },
  card: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginLeft: 10,
    marginVertical: 6,
    padding: 12,
    borderRadius: 12,
    backgroundColor: '#F8F9FA',
  },
  texts: { flex: 1, gap: 2 },
  icon: { width: 20, height: 20 },
  arrow: { width: 12, height: 12 },
});

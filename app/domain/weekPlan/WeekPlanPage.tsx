import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { Animated, type FlatList, StyleSheet, View } from 'react-native';
import { ViewProps } from '@/framework';
import type { ImageName } from '@/resources/images';
import { Empty } from '@/widgets/basic/Empty';
import { GroupNetErrorView } from '@/widgets/basic/GroupNetErrorView';
import { ImageView } from '@/widgets/basic/ImageView';
import { AnimateNav } from '@/widgets/common/AnimateNav';
import { PListView, type PListViewProps } from '@/widgets/lists/PListView';
import { RowFinder, type ScrollFailure } from '@/widgets/lists/RowFinder';
import { HPageViewHoc } from '@/widgets/tabs/HPageViewHoc';
import type { CodedTab, ShownTabs } from '@/widgets/tabs/PagedTabs';
import { PagedTabView } from '@/widgets/tabs/PagedTabView';
import { ScrolledHeader } from '@/widgets/tabs/ScrolledHeader';

export interface WeekPlanHandle {
  /** Brings a row of a day into view. */
  showRow(code: string, index: number): void;
}

interface WeekPlanPageProps<Day extends CodedTab, Row> {
  ref?: Ref<WeekPlanHandle>;
  /** Over the days; scrolls away. */
  picture: ImageName;
  title: string;
  /** Also over the picture. */
  titleShowAlway?: boolean;
  shown: ShownTabs<Day, Row>;
  /** What the list of a day has of its own. */
  listOf: (day: Day) => Omit<PListViewProps<Row>, 'paged'>;
  /** Lies over the days while nothing of them happens: they can't be used below it. */
  pause?: ReactNode;
  bottom?: ReactNode;
  /** At the right end of the bar, which is transparent over the picture. */
  renderTools: (color: string) => ReactNode;
  onPressTools?: () => void;
  onBackPress: () => void;
  onChangeTab: (from: number, to: number) => void;
  onPressReload: (code: string) => void;
}

const HEADER_HEIGHT = G_PD_WIDTH(190) + 10;
const TABBAR_HEIGHT = 50;
const COLLAPSE = HEADER_HEIGHT - ViewProps.NAV_HEIGHT;

/** Where the names of the days stand before the page is scrolled. */
export const DAY_NAMES_FRAME = { x: 0, y: HEADER_HEIGHT, width: G_WIN_WIDTH, height: TABBAR_HEIGHT };

const DayList = HPageViewHoc(PListView<unknown>) as <Row>(props: PListViewProps<Row>) => ReactNode;

type RowList = Pick<FlatList, 'scrollToIndex' | 'scrollToOffset'>;

/** The lists of the days, which a row can be looked for in. */
class DayLists {
  private readonly lists = new Map<string, RowList>();
  private readonly finder = new RowFinder();

  readonly keep =
    (code: string) =>
    (list: RowList | null): void => {
      if (list) this.lists.set(code, list);
    };

  /** To the middle: the bar and the tabs lie over the list's top. */
  readonly showRow = (code: string, index: number): void =>
    this.lists.get(code)?.scrollToIndex({ index, viewPosition: 0.5 });

  readonly find = (code: string, failure: ScrollFailure): void =>
    this.finder.find(
      failure,
      (offset) => this.lists.get(code)?.scrollToOffset({ offset, animated: false }),
      () => this.showRow(code, failure.index),
    );

  readonly stop = (): void => this.finder.stop();
}

/** What a device does in the week, day by day. */
export function WeekPlanPage<Day extends CodedTab, Row>(props: WeekPlanPageProps<Day, Row>) {
  const { picture, title, titleShowAlway, shown, listOf, pause, bottom, renderTools } = props;
  const [lists] = useState(() => new DayLists());
  useImperativeHandle(props.ref, () => lists, [lists]);
  useEffect(() => lists.stop, [lists]);
  const [scrollY, setScrollY] = useState(() => new Animated.Value(0));
  return (
    <View style={styles.page}>
      <View style={styles.plan}>
        <PagedTabView
          shown={shown}
          makeHeaderHeight={() => HEADER_HEIGHT}
          frozeTop={ViewProps.NAV_HEIGHT}
          makeScrollTrans={setScrollY}
          renderScrollHeader={() => <ImageView resizeMode="cover" source={G_IMAGE(picture)} style={styles.header} />}
          tabbarStyle={styles.tabbar}
          onChangeTab={props.onChangeTab}
          onLoadMore={() => {}}
          onPressReload={props.onPressReload}
          renderPage={({ tab, list }) => (
            <DayList
              {...list}
              ref={lists.keep(tab.code)}
              hideBottomView
              onScrollToIndexFailed={(failure) => lists.find(tab.code, failure)}
              renderErrorView={() => (
                // The usual distances would put the button below the window.
                <GroupNetErrorView
                  imageStyle={styles.errorPicture}
                  buttonStyle={styles.errorButton}
                  onReloadPress={list.onPressReload}
                />
              )}
              renderEmptyView={() => <Empty picture="no_table.png" text="呀，木有找到内容～" />}
              {...listOf(tab)}
            />
          )}
        />
        {pause && (
          <ScrolledHeader scrollY={scrollY} collapse={COLLAPSE}>
            <View style={styles.pause}>{pause}</View>
          </ScrolledHeader>
        )}
      </View>
      {bottom}
      <AnimateNav
        titleShowAlway={titleShowAlway}
        scrollY={scrollY}
        name={title}
        onLeftPress={props.onBackPress}
        preRightView={renderTools('#FFF')}
        delayRightView={renderTools(ViewProps.COLOR_TITLE)}
        onRightPress={props.onPressTools}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ViewProps.BG_COLOR_2 },
  plan: { flex: 1, overflow: 'hidden' },
  header: { width: G_WIN_WIDTH, height: HEADER_HEIGHT },
  tabbar: {
    borderTopLeftRadius: ViewProps.CORNER,
    borderTopRightRadius: ViewProps.CORNER,
    overflow: 'hidden',
    backgroundColor: ViewProps.BG_COLOR_2,
  },
  pause: {
    marginTop: HEADER_HEIGHT + TABBAR_HEIGHT,
    height: G_WIN_HEIGHT,
    backgroundColor: '#00000080',
  },
  errorPicture: { marginTop: 24 },
  errorButton: { marginTop: 24 },
});

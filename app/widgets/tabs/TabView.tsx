import { type ReactNode, type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CollapsibleTabView, type CollapsibleTabViewProps, type TabBarRecord } from './CollapsibleTabView';
import { Tabbar, type TabbarProps } from './Tabbar';

type BarProps<Tab> = Pick<
  TabbarProps<Tab>,
  'pullModel' | 'tabOnLayout' | 'textStyleConvert' | 'underLineHidden' | 'lineStyle' | 'pullButtonStyleCovert'
>;

/** What a screen's own tab bar is drawn from; `Tabbar` takes it as it is. */
export type FullTabBarRecord<Tab> = TabBarRecord<Tab> & TabbarProps<Tab>;

export interface TabViewProps<Tab>
  extends Omit<CollapsibleTabViewProps<Tab>, 'renderTabBar' | 'onChangePage' | 'pagesCover' | 'drawnBy'>,
    BarProps<Tab> {
  ref?: Ref<CollapsibleTabView<Tab>>;
  renderTabBar?: (record: FullTabBarRecord<Tab>) => ReactNode;
  onChangeTab?: (from: number, to: number) => void;
  /** The part of the header that stays visible, where `frozeTop` doesn't say. */
  padTop?: number;
  /** Laid over what the tab bar gets. */
  tabbarProps?: Partial<FullTabBarRecord<Tab>>;
  /** The tab bar is the screen's own. */
  isCustom?: boolean;
  /** Pages are drawn again with every drawing of the tab view; this only exists to cause one. */
  extraData?: unknown;
}

/** Pages under a tab bar, with or without a header that scrolls away. `goToPage` on its reference shows a page. */
export function TabView<Tab>(props: TabViewProps<Tab>) {
  const {
    ref,
    renderTabBar,
    onChangeTab,
    padTop,
    tabbarProps,
    isCustom: _isCustom,
    extraData: _extraData,
    ...kit
  } = props;
  const { pullModel, tabOnLayout, textStyleConvert, underLineHidden, lineStyle, pullButtonStyleCovert, ...rest } = kit;
  const [isPanelOpen, setIsPanelOpen] = useState(false);

  const drawTabBar = (record: TabBarRecord<Tab>): ReactNode => {
    const full: FullTabBarRecord<Tab> = {
      ...record,
      activeTab: record.activeIndex,
      pullModel,
      pullDidClick: setIsPanelOpen,
      tabOnLayout,
      textStyleConvert,
      underLineHidden,
      lineStyle,
      pullButtonStyleCovert,
      ...tabbarProps,
    };
    return renderTabBar ? renderTabBar(full) : <Tabbar {...full} />;
  };

  return (
    <CollapsibleTabView
      ref={ref}
      frozeTop={padTop}
      {...rest}
      drawnBy={props}
      renderTabBar={drawTabBar}
      onChangePage={({ from, curIndex }) => onChangeTab?.(from, curIndex)}
      pagesCover={isPanelOpen && <View style={styles.dim} onStartShouldSetResponder={() => true} />}
    />
  );
}

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.3)' },
});

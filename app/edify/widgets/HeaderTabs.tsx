import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CodedTab } from '@/widgets/tabs/PagedTabs';
import { PagedTabView, type PagedTabViewProps } from '@/widgets/tabs/PagedTabView';

interface HeaderTabsProps<Tab extends CodedTab, Row> extends PagedTabViewProps<Tab, Row> {
  header: ReactNode;
  /** Until the header has been drawn. */
  initHeight: number;
}

/** Tabs under a header that is as high as what it holds. */
export function HeaderTabs<Tab extends CodedTab, Row>({ header, initHeight, ...props }: HeaderTabsProps<Tab, Row>) {
  const [height, setHeight] = useState(initHeight);
  return (
    <PagedTabView
      headerRespond
      averageTab
      {...props}
      makeHeaderHeight={() => height}
      renderScrollHeader={() => (
        <View style={styles.header} onLayout={({ nativeEvent: { layout } }) => setHeight(Math.round(layout.height))}>
          {header}
        </View>
      )}
    />
  );
}

const styles = StyleSheet.create({
  // In the tabs' own box phones would make texts no higher than that is so far: once empty, it would stay so.
  header: { position: 'absolute', left: 0, right: 0 },
});

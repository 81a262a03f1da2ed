import { type ReactNode, useState } from 'react';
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
      onHeaderHeight={setHeight}
      renderScrollHeader={() => header}
    />
  );
}

import { memo, type ReactNode, useState } from 'react';
import { Empty } from '../basic/Empty';
import { NOTHING_LOADED, type PagedRows } from '../lists/PagedList';
import { type CodedTab, NO_TABS, type ShownTabs } from './PagedTabs';
import { TabView, type TabViewProps } from './TabView';

/** Goes to the list of a tab as it is, whichever of the kit's lists that is. */
export interface TabListProps<Row> {
  paged: PagedRows<Row>;
  moduleCode: string;
  onLoadMore: () => void;
  onPressReload: () => void;
  onRefresh?: () => void;
}

export interface PagedTabViewProps<Tab extends CodedTab, Row>
  extends Omit<TabViewProps<Tab>, 'tabs' | 'initialPage' | 'opening' | 'renderScene'> {
  /** What `PagedTabs` has. */
  shown: ShownTabs<Tab, Row>;
  renderPage: (page: { tab: Tab; index: number; list: TabListProps<Row> }) => ReactNode;
  onLoadMore: (code: string) => void;
  onPressReload: (code: string) => void;
  /** Lists can be pulled down to be loaded again. */
  onRefresh?: (code: string) => void;
  /** Stands there when there are no tabs. */
  emptyText?: string;
}

const nameOf = ({ name = '' }: CodedTab): string => name;

/** Tabs that each have a list. Nothing stands there before they are known; then there may be none. */
export function PagedTabView<Tab extends CodedTab, Row>(props: PagedTabViewProps<Tab, Row>) {
  const { tabs } = props.shown;
  if (tabs.length > 0) return <Tabs {...props} />;
  return tabs === NO_TABS.tabs ? null : <Empty text={props.emptyText} />;
}

function Tabs<Tab extends CodedTab, Row>(props: PagedTabViewProps<Tab, Row>) {
  const {
    shown,
    renderPage,
    onLoadMore,
    onPressReload,
    onRefresh,
    onChangeTab,
    emptyText: _emptyText,
    ...tabView
  } = props;
  const { tabs, initialPage, opening, lists } = shown;
  const [chosen, setChosen] = useState({ page: initialPage, opening });
  const current = chosen.opening === opening ? chosen.page : initialPage;

  const drawPage = (tab: Tab, index: number): ReactNode => {
    const { code } = tab;
    const paged = lists[code] ?? NOTHING_LOADED;
    const list: TabListProps<Row> = {
      paged,
      moduleCode: code,
      onLoadMore: () => onLoadMore(code),
      onPressReload: () => onPressReload(code),
      onRefresh: onRefresh && (() => onRefresh(code)),
    };
    return (
      <Page key={code} paged={paged} isCurrent={index === current} draw={() => renderPage({ tab, index, list })} />
    );
  };
  return (
    <TabView<Tab>
      tabNameConvert={nameOf}
      averageTab={false}
      {...tabView}
      tabs={[...tabs]}
      initialPage={initialPage}
      opening={opening}
      renderScene={({ item, index }) => drawPage(item, index)}
      onChangeTab={(from, to) => {
        setChosen({ page: to, opening });
        onChangeTab?.(from, to);
      }}
    />
  );
}

interface PageProps {
  paged: PagedRows<unknown>;
  isCurrent: boolean;
  draw: () => ReactNode;
}

/** A tab that isn't in front is only drawn for rows of its own. */
const Page = memo(
  function Page({ draw }: PageProps) {
    return draw();
  },
  (before, after) => !after.isCurrent && before.paged === after.paged,
);

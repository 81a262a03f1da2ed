/*
 * The search page for a custom space: a tab bar on top switches between folders and files, and
 * each hit is a row with its cover or a stock picture. The tab bar keeps its own selection,
 * starting from the type in the args, and passes a change on as the changeTab event for the
 * controller to search anew.
 */
import { type ReactNode, useState } from 'react';
import type { CustomSpaceFile } from '@/domain/netDisk/records/BaiduFileEntity';
import { ViewProps } from '@/framework';
import { Tabbar } from '@/widgets/tabs/Tabbar';
import type { SpaceSearchType } from '../../../params';
import { DiskRow } from '../../../widgets/DiskRow';
import { DiskSearchView } from '../../../widgets/DiskSearchView';

interface SearchArgs {
  title?: string;
  type: SpaceSearchType;
}

/**
 * The order counts: the tab bar works with indexes into this list, so index 1 means 'files'.
 */
const TABS = [
  { type: 'folders', name: '专辑' },
  { type: 'files', name: '音频' },
] as const;

interface SearchTabsProps {
  type: SpaceSearchType;
  onChange: (type: SpaceSearchType) => void;
}

function SearchTabs({ type: first, onChange }: SearchTabsProps) {
  const [type, setType] = useState(first);
  return (
    <Tabbar
      tabs={[...TABS]}
      activeTab={TABS.findIndex((tab) => tab.type === type)}
      tabNameConvert={({ name }) => name}
      goToPage={(index) => {
        const chosen = TABS[index]!.type;
        setType(chosen);
        // Here type is still the value of the current render, so pressing the tab that is already
        // active starts no second search.
        if (chosen !== type) onChange(chosen);
      }}
    />
  );
}

export class BaiduSpaceCategorySearchView extends DiskSearchView<CustomSpaceFile, SearchArgs> {
  /**
   * An empty title falls back as well, which ?? would not do.
   */
  override navBarOptions = ViewProps.NAVBAR_STYLE(this.props.args.title || '提取码空间搜索');
  protected readonly hint = `搜索${this.props.args.title || '提取码空间'}`;
  protected override readonly emptyText = '没有搜索到任何内容';

  protected override renderTop(): ReactNode {
    return <SearchTabs type={this.props.args.type} onChange={(type) => this.emit('changeTab', type)} />;
  }

  protected renderRow({ name = '', coverUrl }: CustomSpaceFile, onPress: () => void): ReactNode {
    return <DiskRow name={name} picture={coverUrl ? { uri: coverUrl } : 'baidu_audio.png'} onPress={onPress} />;
  }
}

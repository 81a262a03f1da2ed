import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DApplication } from '@/framework';
import type { WidgetSample } from '../gallery';
import { SearchBar } from './SearchBar';
import { SearchInputBar } from './SearchInputBar';

const toast = (text: string) => () => DApplication.showToast(text);

function SearchField({ initialText = '', isBare = false }: { initialText?: string; isBare?: boolean }) {
  const [text, setText] = useState(initialText);
  return (
    <SearchInputBar
      searchText={text}
      placeholder="请搜索你要推荐的绘本进行推荐!"
      showBackButton={!isBare}
      showBottom
      contentStyle={isBare && styles.bare}
      onChangeText={setText}
      onSearchPress={toast(`搜索：${text}`)}
      onPressBack={toast('返回')}
      onPressCancel={isBare ? undefined : toast('取消')}
    />
  );
}

export const gallery: WidgetSample[] = [
  {
    title: '绘本搜索入口',
    render: () => (
      <View style={styles.bar}>
        <SearchBar onSearchPress={toast('打开搜索')} />
      </View>
    ),
  },
  {
    title: '绘本搜索入口，可清除',
    render: () => (
      <View style={styles.bar}>
        <SearchBar value="猜猜我有多爱你" onSearchPress={toast('打开搜索')} onDeletePress={toast('清除')} />
      </View>
    ),
  },
  { title: '搜索输入栏', render: () => <SearchField /> },
  {
    title: '搜索输入栏，长文字',
    render: () => <SearchField initialText="好饿的毛毛虫和一百层的房子，还有猜猜我有多爱你" />,
  },
  { title: '没有返回和取消', render: () => <SearchField isBare initialText="晚安，月亮" /> },
];

const styles = StyleSheet.create({
  bare: { marginLeft: 15 },
  bar: { flexDirection: 'row', height: 44, paddingRight: 16, backgroundColor: '#fff' },
});

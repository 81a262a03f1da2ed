/*
 * Draws the bar of the home page: one button for each entry of HOME_TABS, the active one marked by
 * its label colour and, where it has them, its picture. It keeps no state; a press only reports
 * the index through goToPage, and the active tab comes in as a prop.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { HOME_TABS } from './homeTabs';

interface TabBarProps {
  activeTab: number;
  /** Of the account. */
  avatar?: string;
  goToPage: (index: number) => void;
}

export function BaiduNetHomeTabBar({ activeTab, avatar, goToPage }: TabBarProps) {
  const renderPicture = (pictures: (typeof HOME_TABS)[number]['pictures'], isActive: boolean): ReactNode => {
    // Index 0 holds the picture for the shown tab, index 1 the one for when it isn't shown.
    if (pictures) return <ImageView source={G_IMAGE(pictures[isActive ? 0 : 1])} style={styles.picture} />;
    // Only the account tab has no pictures. Until its avatar is known the source is null, and a
    // placeholder is asked for.
    return (
      <ImageView
        needPlaceholder
        placeholderColor={ViewProps.COLOR_SPLIT}
        source={avatar ? { uri: avatar } : null}
        resizeMode="cover"
        style={[styles.picture, styles.avatar]}
      />
    );
  };
  return (
    <View role="tablist" style={styles.bar}>
      {HOME_TABS.map(({ label, pictures }, index) => {
        const isActive = index === activeTab;
        return (
          <Button
            key={label}
            role="tab"
            aria-selected={isActive}
            accessibilityLabel={label}
            preventDoubleClick={false}
            style={styles.tab}
            onPress={() => goToPage(index)}
          >
            {renderPicture(pictures, isActive)}
            <Text noFit numberOfLines={1} style={[styles.label, isActive && styles.active]}>
              {label}
            </Text>
          </Button>
        );
      })}
    </View>
  );
}

/**
 * An avatar radius of 10 is half of the 20 by 20 picture, which makes it round.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingBottom: G_IOS_IPHONEX_MARGIN_BOTTOM,
    backgroundColor: ViewProps.BG_COLOR_2,
    boxShadow: '0 -3px 6px #4D63801A',
  },
  tab: { flex: 1, height: 60, alignItems: 'center', justifyContent: 'center', gap: 5 },
  picture: { width: 20, height: 20 },
  avatar: { borderRadius: 10 },
  label: { fontSize: 11, fontWeight: '600', color: ViewProps.COLOR_BLACK },
  active: { color: '#49A2F8' },
});

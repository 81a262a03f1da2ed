/*
 * Lays tip lines over a picture chosen by status. The picture is positioned absolutely and fills
 * the banner, so the tips flow from the top as if it were not there.
 */
import { StyleSheet, View } from 'react-native';
import type { ImageName } from '@/resources/images';
import { ConfigGifView } from './ConfigGifView';
import { HEADER_HEIGHT, HEADER_WIDTH } from './pairingSizes';
import { TipLine } from './TipLine';

type BannerStatus = 'running' | 'success' | 'failure';

interface ConfigStatusBannerProps {
  status: BannerStatus;
  tips?: string[];
  width?: number;
  height?: number;
  /**
   * Replaces single pictures: with only `success` given, `failure` still falls back to PICTURES.
   */
  pictures?: Partial<Record<BannerStatus, ImageName>>;
}

const PICTURES: Record<BannerStatus, ImageName> = {
  running: 'icon_config_running.gif',
  success: 'icon_config_success.gif',
  failure: 'icon_config_failure.gif',
};

/** How a run goes: a picture with a few words over it. */
export function ConfigStatusBanner(props: ConfigStatusBannerProps) {
  const { status, tips = [], width = HEADER_WIDTH, height = HEADER_HEIGHT, pictures } = props;
  // The tip's text is its key, so the texts in one banner must differ.
  return (
    <View style={[styles.banner, { width, height }]}>
      <ConfigGifView source={pictures?.[status] ?? PICTURES[status]} style={StyleSheet.absoluteFill} />
      {tips.map((tip) => (
        <TipLine key={tip} text={tip} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { paddingTop: G_DP(15), alignItems: 'center' },
});

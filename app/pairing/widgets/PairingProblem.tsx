import { StyleSheet, View } from 'react-native';
import type { ImageName } from '@/resources/images';
import { Image } from '@/widgets/basic/Image';
import { TipLine } from './TipLine';

interface PairingProblemProps {
  tips: string[];
  picture?: ImageName;
  /** Something has to be mended first. */
  isRed?: boolean;
}

/** Why the phone can't look for devices, or has found none. */
export function PairingProblem({ tips, picture = 'icon_ble_device_not_found.png', isRed = true }: PairingProblemProps) {
  return (
    <View style={[styles.problem, isRed && styles.red]}>
      {tips.map((tip) => (
        <TipLine key={tip} text={tip} />
      ))}
      <Image source={G_IMAGE(picture) as number} style={styles.picture} />
    </View>
  );
}

const styles = StyleSheet.create({
  problem: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  red: { backgroundColor: '#FC3D3F1A' },
  picture: { width: G_DP(53), height: G_DP(100), marginTop: G_DP(15) },
});

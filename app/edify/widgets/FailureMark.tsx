import { View } from 'react-native';
import { ImageView } from '@/widgets/basic/ImageView';

/** Something collides here. */
export const FailureMark = () => (
  <View accessible accessibilityLabel="有冲突">
    <ImageView source={G_IMAGE('icon_voice_send_failed_1.png')} style={{ width: 16, height: 16 }} />
  </View>
);

/*
 * Draws the coloured head of the settings home: two icon buttons at the top right, and below them
 * the avatar, the name and the user ID. It keeps no state; the user and the three callbacks come
 * from the parent. What it shows depends on how much of the user is known, from nothing yet,
 * through a guest, to a user with an ID.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { UserInfo } from '@/framework/host';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { TextTicker } from '@/widgets/common/TextTicker';

/**
 * For the name, undefined gives an empty text, so that a user still being loaded is not called a
 * guest. Null, or a user with an empty name, gives the guest name.
 */
interface UserHeaderProps {
  /** None for a guest. */
  user: UserInfo | null | undefined;
  /**
   * Called by two buttons, the settings icon and the avatar.
   */
  onSetting: () => void;
  onNotification: () => void;
  /**
   * Can be called only while the user has a uid, since the button that copies it is not drawn
   * otherwise.
   */
  onCopy: () => void;
}

/** Who is signed in. */
export const UserHeader = ({ user, onSetting, onNotification, onCopy }: UserHeaderProps) => (
  <View style={styles.header}>
    <ImageView source={G_IMAGE('baby_head.png')} resizeMode="cover" style={styles.ground} />
    <View style={styles.buttons}>
      <Button accessibilityLabel="账号设置" style={styles.button} onPress={onSetting}>
        <ImageView source={G_IMAGE('edify_set.png')} style={styles.icon} />
      </Button>
      <Button accessibilityLabel="消息" style={styles.button} onPress={onNotification}>
        <ImageView source={G_IMAGE('baby_setting_msg.png')} style={styles.icon} />
      </Button>
    </View>
    <View style={styles.user}>
      <Button accessibilityLabel="头像" style={styles.ring} onPress={onSetting}>
        <ImageView
          source={user?.avatarUrl ? G_URI_IMAGE(user.avatarUrl) : G_IMAGE('host_def.png')}
          resizeMode="cover"
          style={styles.avatar}
        />
      </Button>
      <View style={styles.names}>
        <TextTicker isAtLeft style={styles.name}>
          {user === undefined ? '' : user?.name || '游客'}
        </TextTicker>
        {user?.uid ? (
          <Button accessibilityLabel="复制用户ID" style={styles.id} onPress={onCopy}>
            <Text style={styles.idText}>用户ID:{user.uid}</Text>
          </Button>
        ) : null}
      </View>
    </View>
  </View>
);

const AVATAR = 52;
/**
 * The white edge around the avatar. The radius grows with it: 52 / 2 + 2 = 28 for an outer width
 * of 56, so both circles stay concentric.
 */
const RING = 2;

const styles = StyleSheet.create({
  // The search bar lies on its lower edge.
  header: { width: '100%', paddingTop: 6, paddingBottom: 46 },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', paddingRight: 5 },
  button: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 24, height: 24 },
  user: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: ViewProps.SPACE },
  ring: { padding: RING, borderRadius: AVATAR / 2 + RING, backgroundColor: '#FFF' },
  avatar: { width: AVATAR, height: AVATAR, borderRadius: AVATAR / 2, overflow: 'hidden' },
  names: { flex: 1, marginLeft: 12 },
  name: { fontSize: 18, lineHeight: 25, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  id: { alignSelf: 'flex-start' },
  idText: { fontSize: 13, lineHeight: 20, color: ViewProps.COLOR_TITLE },
});

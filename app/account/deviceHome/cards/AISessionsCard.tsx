import { StyleSheet, View } from 'react-native';
import { Text, Utils, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { HomeCard } from '../HomeCard';
import type { AISession } from '../records/AISession';

interface AISessionsCardProps {
  sessions: readonly AISession[];
  onLinkPress: () => void;
  onAIRoleItemClick: (session: AISession) => void;
}

/** The child's latest conversations with the device. */
export function AISessionsCard({ sessions, onLinkPress, onAIRoleItemClick }: AISessionsCardProps) {
  return (
    <HomeCard title="AI互动记录" onLinkPress={onLinkPress}>
      {sessions.map((session, index) => (
        <Button
          key={session.sessionId ?? index}
          accessibilityLabel={session.name}
          style={styles.row}
          onPress={() => onAIRoleItemClick(session)}
        >
          <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(session.cover)} style={styles.cover} />
          <View style={styles.texts}>
            <Text numberOfLines={1} style={styles.name}>
              {session.name}
            </Text>
            <Text style={styles.time}>{Utils.formatMomentDate(session.created)}</Text>
          </View>
          <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
        </Button>
      ))}
    </HomeCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 66, paddingHorizontal: 15 },
  cover: { width: 46, height: 46, borderRadius: 12, overflow: 'hidden' },
  texts: { flex: 1, marginHorizontal: 12, gap: 4 },
  name: { fontSize: 15, color: ViewProps.COLOR_TITLE },
  time: { fontSize: 12, color: ViewProps.COLOR_SUBTITLE },
  arrow: { width: 12, height: 12 },
});

import { StyleSheet } from 'react-native';
import { Utils } from '@/framework';
import { ImageView } from '@/widgets/basic/ImageView';
import { HomeCard } from '../HomeCard';
import { HomeCardRow } from '../HomeCardRow';
import type { AISession } from '../records/AISession';

interface AISessionsCardProps {
  sessions: readonly AISession[];
  onLinkPress: () => void;
  onAIRoleItemClick: (session: AISession) => void;
}

/** The child's latest conversations with the device. */
export const AISessionsCard = ({ sessions, onLinkPress, onAIRoleItemClick }: AISessionsCardProps) => (
  <HomeCard title="AI互动记录" onLinkPress={onLinkPress}>
    {sessions.map((session, index) => (
      <HomeCardRow
        key={session.sessionId ?? index}
        coverUrl={session.cover}
        title={session.name}
        detail={Utils.formatMomentDate(session.created)}
        onPress={() => onAIRoleItemClick(session)}
      >
        <ImageView source={G_IMAGE('arrow_gray.png')} style={styles.arrow} />
      </HomeCardRow>
    ))}
  </HomeCard>
);

const styles = StyleSheet.create({
  arrow: { width: 12, height: 12 },
});

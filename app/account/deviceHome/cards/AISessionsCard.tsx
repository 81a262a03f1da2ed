/*
 * Lists conversations as rows with cover, name and time, inside a card that always has a link. A
 * press hands the whole session back to the page, which decides what to open.
 */
import { Utils } from '@/framework';
import { Row } from '@/widgets/basic/Row';
import { HomeCard } from '../HomeCard';
import { HomeCardCover } from '../HomeCardCover';
import type { AISession } from '../records/AISession';

interface AISessionsCardProps {
  /**
   * A session without `sessionId` is keyed by its position, so its row isn't tied to it when the
   * order changes.
   */
  sessions: readonly AISession[];
  onLinkPress: () => void;
  onAIRoleItemClick: (session: AISession) => void;
}

/** The child's latest conversations with the device. */
export const AISessionsCard = ({ sessions, onLinkPress, onAIRoleItemClick }: AISessionsCardProps) => (
  <HomeCard title="AI互动记录" onLinkPress={onLinkPress}>
    {sessions.map((session, index) => (
      <Row
        key={session.sessionId ?? index}
        left={<HomeCardCover coverUrl={session.cover} />}
        title={session.name ?? ''}
        lines={Utils.formatMomentDate(session.created)}
        onPress={() => onAIRoleItemClick(session)}
      />
    ))}
  </HomeCard>
);

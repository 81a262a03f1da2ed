/*
 * Shows one knowledge point as a card with its text, its translation, the names of its question
 * types and a picture. The card starts no sound itself: it reports a press through onPressSound
 * and only hands the sound on to the waves beside the text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import type { PageSound } from '@/framework/media/PageSound';
import { Button } from '@/widgets/basic/Button';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import { SoundWaves } from '@/widgets/media/SoundWaves';
import type { KnowledgePoint } from '../../records/KnowledgePoint';

/**
 * The course page gives the same sound to each of its cards. The waves therefore get the audioLink
 * of their point as well, which ties them to one recording.
 */
interface KnowledgePointCardProps {
  point: KnowledgePoint;
  sound: PageSound;
  onPressSound: () => void;
}

/** One thing to learn. A press on its text says it, where there is a sound. */
export function KnowledgePointCard({ point, sound, onPressSound }: KnowledgePointCardProps) {
  const { content, translate, audioLink, imageLink, questionTypes } = point;
  // Without an audioLink the text is no button, so there is nothing to press that could not be
  // played.
  const renderContent = (): ReactNode => {
    if (!audioLink) return <Text style={styles.content}>{content}</Text>;
    return (
      <Button accessibilityLabel={`播放${content}`} style={styles.spoken} onPress={onPressSound}>
        <Text style={styles.content}>{content}</Text>
        <SoundWaves sound={sound} item={audioLink} style={styles.waves} />
      </Button>
    );
  };
  // An empty translation or picture link leaves its place out. The names of the question types
  // serve as React keys, so they have to differ within one point.
  return (
    <Card isPadded style={styles.card}>
      <View style={styles.texts}>
        {renderContent()}
        {translate ? <Text style={ViewProps.TEXT_BODY}>{translate}</Text> : null}
        <View style={styles.types}>
          {questionTypes.map((name) => (
            <Text noFit key={name} style={styles.type}>
              {name}
            </Text>
          ))}
        </View>
      </View>
      {imageLink ? (
        <ImageView needPlaceholder resizeMode="cover" source={G_URI_IMAGE(imageLink)} style={styles.picture} />
      ) : null}
    </Card>
  );
}

/**
 * The texts take the width that the picture of 80 leaves. Content may shrink, so that a long text
 * wraps beside the waves and does not push them out.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: ViewProps.SPACE, marginTop: 0, marginBottom: 10 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 6 },
  spoken: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  content: { ...ViewProps.TEXT_HEADING, flexShrink: 1 },
  waves: { width: 16, height: 16 },
  types: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  type: {
    paddingVertical: 2,
    paddingHorizontal: 8,
    borderRadius: 4,
    fontSize: 11,
    lineHeight: 16,
    color: ViewProps.COLOR_BODY_MINOR,
    backgroundColor: ViewProps.COLOR_BG_LABEL,
    overflow: 'hidden',
  },
  picture: { width: 80, height: 80, borderRadius: ViewProps.CORNER_SMALL },
});

/*
 * Lists the playable languages of a book as numbered rows and offers to collect their audio. A row
 * shows either a lock or a play mark, depending on enablePurchase, but both kinds report the same
 * press; the controller then decides between unlocking and playing.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Button } from '@/widgets/basic/Button';
import { ImageView } from '@/widgets/basic/ImageView';
import { SectionTitle } from '@/widgets/basic/SectionTitle';
import { type BookLanguage, playable } from '../../../records/BookDetail';

interface BookLanguagesProps {
  languages: BookLanguage[];
  onPressCollect: () => void;
  onPressAudition: (language: BookLanguage) => void;
}

/** The versions that the book can be heard in. */
export function BookLanguages({ languages, onPressCollect, onPressAudition }: BookLanguagesProps) {
  // The filtered list is used for everything below, so the numbers run on without gaps even if
  // some languages are left out.
  const heard = playable(languages);
  if (heard.length === 0) return null;
  // enablePurchase marks a language that is still locked. One unlocked language is enough for the
  // collect action; if all are locked, the title has none.
  const canCollect = heard.some(({ enablePurchase }) => !enablePurchase);
  return (
    <View>
      <SectionTitle title="绘本语言选择" action={canCollect ? '收藏音频' : undefined} onPress={onPressCollect} />
      <Text style={styles.note}>(可以选择设备播放版本)</Text>
      {heard.map((language, index) => (
        <Button
          key={index}
          accessibilityLabel={`${language.enablePurchase ? '解锁' : '试听'}${language.name}`}
          style={styles.row}
          onPress={() => onPressAudition(language)}
        >
          <Text numberOfLines={1} style={styles.name}>{`${index + 1}.${language.name}`}</Text>
          {language.enablePurchase ? (
            <ImageView source={G_IMAGE('track_state_locked.png')} style={styles.mark} />
          ) : (
            <>
              <ImageView source={G_IMAGE('play_black.png')} style={styles.mark} />
              <Text style={ViewProps.TEXT_NOTE}>试听</Text>
            </>
          )}
        </Button>
      ))}
    </View>
  );
}

/**
 * The name takes the free width and is cut to one line, which keeps the marks lined up at the
 * right edge.
 */
const styles = StyleSheet.create({
  note: { ...ViewProps.TEXT_SMALL, marginTop: 8, paddingHorizontal: ViewProps.SPACE },
  row: { height: 46, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: ViewProps.SPACE },
  name: { ...ViewProps.TEXT_BODY, flex: 1 },
  mark: { width: 18, height: 18 },
});

/*
 * Draws one contact as a card with picture, name and numbers, and serves three uses: a row to
 * press, a row to tick and, with another `right`, a row to drag. Which of the first two it is
 * depends only on whether `isSelected` is given.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { Card } from '@/widgets/basic/Card';
import { ImageView } from '@/widgets/basic/ImageView';
import type { PhoneBookContact } from './PhoneBookContact';

interface ContactRowProps {
  contact: PhoneBookContact;
  /** While contacts are chosen, a tick stands before each. */
  isSelected?: boolean;
  /** At the right, in place of the arrow. */
  right?: ReactNode;
  onPress?: () => void;
}

/**
 * One element shared by the rows that don't bring their own `right`.
 */
const ARROW = <ImageView source={G_IMAGE('arrow_gray.png')} style={{ width: 8, height: 11 }} />;

/** Somebody in the phone book. */
export function ContactRow({ contact, isSelected, right = ARROW, onPress }: ContactRowProps) {
  // The empty default also keeps the accessibility label a string.
  const { name = '', phoneNumber, shortPhoneNumber, avatarUrl } = contact;
  // False is a choice as well: it draws the empty tick box, and only undefined leaves the box out.
  const isChoice = isSelected !== undefined;
  return (
    <Card
      role={isChoice ? 'checkbox' : 'button'}
      aria-checked={isSelected}
      accessibilityLabel={name}
      // Several are ticked one right after the other.
      preventDoubleClick={!isChoice}
      style={styles.row}
      onPress={onPress}
    >
      {isChoice && (
        <ImageView
          source={G_IMAGE(isSelected ? 'book_push_select.png' : 'book_push_unselect.png')}
          style={styles.tick}
        />
      )}
      <ImageView
        source={avatarUrl ? { uri: avatarUrl } : G_IMAGE('contacts_default_avatar.png')}
        style={styles.picture}
      />
      <View style={styles.texts}>
        <Text numberOfLines={1} ellipsizeMode="middle" style={ViewProps.TEXT_TITLE}>
          {name}
        </Text>
        <Text numberOfLines={1} ellipsizeMode="middle" style={ViewProps.TEXT_BODY}>
          {phoneNumber}
        </Text>
        <Text style={ViewProps.TEXT_SMALL}>{shortPhoneNumber ? `短号/亲情号：${shortPhoneNumber}` : '暂无亲情号'}</Text>
      </View>
      {right}
    </Card>
  );
}

/**
 * ContactsOrderView reckons with the 96 of `minHeight` for its rows, so both numbers have to
 * change together. Name and number are held to one line, which keeps long ones from making the
 * card higher.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 96,
    paddingHorizontal: ViewProps.SPACE,
  },
  tick: { width: 22, height: 22 },
  picture: { width: 52, height: 52, borderRadius: 26 },
  texts: { flex: 1, gap: 2 },
});

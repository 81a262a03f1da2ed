/*
 * Shows the filter groups as rows of choices and reports a changed selection, keeping no state of
 * its own.
 */
import { StyleSheet, View } from 'react-native';
import { Text, ViewProps } from '@/framework';
import { ChoiceRow } from '@/widgets/tabs/ChoiceRow';
import type { KnowledgeTagGroup, TagSelection } from '../records/KnowledgeTagGroup';

interface KnowledgeTagSelectorProps {
  groups: readonly KnowledgeTagGroup[];
  /**
   * Holds the chosen value under each group's field. Values are compared as text, so 3 matches an
   * item with '3'. If no item matches, the row gets -1 as its selected index.
   */
  selection: TagSelection;
  /**
   * Gets a copy of the selection with one field replaced, so the choices in the other groups stay
   * and the old object isn't changed.
   */
  onSelectItems: (selection: TagSelection) => void;
}

/** A row for each group of conditions. */
export const KnowledgeTagSelector = ({ groups, selection, onSelectItems }: KnowledgeTagSelectorProps) => (
  <View style={styles.rows}>
    {groups.map(({ name, field, items }, index) => (
      <View key={index} style={styles.row}>
        <Text noFit numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <ChoiceRow
          choices={items}
          selected={items.findIndex(({ value }) => String(value) === String(selection[field]))}
          onChoose={({ value }) => onSelectItems({ ...selection, [field]: value })}
          style={styles.choices}
        />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  rows: { backgroundColor: ViewProps.BG_COLOR_2 },
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: ViewProps.SPACE },
  name: { minWidth: 52, maxWidth: 90, fontSize: 14, fontWeight: 'bold', color: ViewProps.COLOR_TITLE },
  choices: { flex: 1 },
});

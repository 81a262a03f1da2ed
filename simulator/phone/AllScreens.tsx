/*
 * Groups the known routes under the names of their entries and hands a tapped route name to the
 * caller. What is typed narrows the routes first and the headings come from what is left, so an
 * entry without a match has no heading. While mounted, the list also listens to the phone's back
 * button and closes itself, as long as no layer lies over it.
 */
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { getKnownRoutes } from '@/framework/entry/knownRoutes';
import { BackArrow } from './BackArrow';
import { useSimulator } from './SimulatorContext';

interface AllScreensProps {
  onOpen: (routeName: string) => void;
  onClose: () => void;
}

/** Every route of every entry, for those who work on the app. */
export function AllScreens({ onOpen, onClose }: AllScreensProps) {
  const { phone, backButton } = useSimulator();
  const [wanted, setWanted] = useState('');
  useEffect(() => {
    const goBack = (): boolean => {
      // The layers are read at the moment of the press, not when the list was drawn. With a page
      // open above, the list stays and false leaves the press to others.
      const isSeen = phone.getScreen().layers.length === 0;
      if (isSeen) onClose();
      return isSeen;
    };
    const listening = backButton.addListener(goBack);
    // HomeScreen passes a new onClose whenever it draws, which runs this effect again; without the
    // removal the old listeners would pile up.
    return () => listening.remove();
  }, [phone, backButton, onClose]);
  // With nothing typed each route passes. Case doesn't count: "family" finds AccountFamilyApply.
  const found = [...getKnownRoutes()].filter(([routeName]) => routeName.toLowerCase().includes(wanted.toLowerCase()));
  const entryNames = [...new Set(found.map(([, entryName]) => entryName))];
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <BackArrow onPress={onClose} />
        <TextInput
          accessibilityLabel="查找页面"
          autoCapitalize="none"
          placeholder="查找页面"
          placeholderTextColor="#98A5B3"
          style={styles.input}
          value={wanted}
          onChangeText={setWanted}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.list}>
        {entryNames.map((name) => (
          <View key={name}>
            <Text style={styles.entry}>{name}</Text>
            {found
              .filter(([, entryName]) => entryName === name)
              .map(([routeName]) => (
                <Pressable
                  key={routeName}
                  accessibilityRole="button"
                  style={styles.row}
                  onPress={() => onOpen(routeName)}
                >
                  <Text style={styles.routeName}>{routeName}</Text>
                </Pressable>
              ))}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 44, backgroundColor: '#fff' },
  bar: { flexDirection: 'row', alignItems: 'center', height: 52, paddingRight: 16 },
  input: { flex: 1, height: 38, paddingHorizontal: 14, borderRadius: 19, fontSize: 15, backgroundColor: '#F2F6FA' },
  list: { paddingBottom: 40 },
  entry: { marginTop: 20, marginBottom: 4, marginHorizontal: 16, fontSize: 13, fontWeight: '600', color: '#98A5B3' },
  row: { height: 44, justifyContent: 'center', paddingHorizontal: 16 },
  routeName: { fontSize: 16, color: '#26323F' },
});

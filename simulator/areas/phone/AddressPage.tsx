/*
 * Shows a page with one text field and stores the text as an address in the school guard of the
 * current baby. The field starts with the address from the parameters, and nothing is written
 * before the button is pressed.
 */
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { HostButton } from '../../phone/HostButton';
import { useSimulator } from '../../phone/SimulatorContext';
import { schoolGuardOf } from './schoolGuard';

interface AddressPageProps {
  params: { type?: string; address?: string };
  close: () => void;
}

/** The host's page for an address: it stores what it is given and says so. */
export function AddressPage({ params: { type, address = '' }, close }: AddressPageProps) {
  const { world, events } = useSimulator();
  const [text, setText] = useState(address);
  const save = (): void => {
    // Any type other than 'SCHOOL', a missing one too, means the family's address. Storing comes
    // before the event, so whoever reads the guard on hearing it finds the new text.
    Object.assign(schoolGuardOf(world), { [type === 'SCHOOL' ? 'schoolAddress' : 'familyAddress']: text });
    events.emit('NOTIFY_LOCATION_ADDRESS_SETTING', {});
    close();
  };
  return (
    <View style={styles.page}>
      <TextInput
        accessibilityLabel="地址"
        placeholder="请输入地址"
        style={styles.input}
        value={text}
        onChangeText={setText}
      />
      <HostButton title="确定" onPress={save} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16 },
  input: { height: 48, paddingHorizontal: 12, borderRadius: 14, fontSize: 16, backgroundColor: '#fff' },
});

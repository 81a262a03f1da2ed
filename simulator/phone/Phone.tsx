import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Simulator } from '../createSimulator';
import { GuideOverlay } from './GuideOverlay';
import { HostTabs } from './HostTabs';
import { NativePage } from './NativePage';
import { PhoneKeys } from './PhoneKeys';
import { DialogBox, OtherApp, StatusBar, Toast, WaitBox } from './PhoneOverlays';
import type { EntryLayer } from './PhoneState';
import { SimulatorProvider, usePhoneScreen, useSimulator } from './SimulatorContext';
import { isTab, roomForTabs } from './tabs';

function Container({ layer }: { layer: EntryLayer }) {
  const { phone, host } = useSimulator();
  const { routeName } = layer.props;
  const Root = phone.entries.get(layer.entryName);
  if (!Root) return null;
  return (
    <View style={[StyleSheet.absoluteFill, { bottom: roomForTabs(host.platform, routeName) }]}>
      <Root {...layer.props} />
      {isTab(routeName) && <HostTabs />}
    </View>
  );
}

/** What another page covers: browsers' keys pass it over, as a phone's do. */
const COVERED = { inert: true };

function Layers({ home }: { home?: ReactNode }) {
  const { layers, otherApp } = usePhoneScreen();
  // A page that was opened by its address doesn't wait for the home screen below it.
  const [isHomeDrawn, setHomeDrawn] = useState(false);
  if (!isHomeDrawn && layers.length === 0) setHomeDrawn(true);
  return (
    <View aria-hidden={otherApp !== null} style={StyleSheet.absoluteFill}>
      {isHomeDrawn && (
        <View style={StyleSheet.absoluteFill} {...(layers.length > 0 && COVERED)}>
          {home}
        </View>
      )}
      {layers.map((layer) => (
        <View
          key={layer.tag}
          id={`layer-${layer.tag}`}
          style={StyleSheet.absoluteFill}
          {...(layer !== layers.at(-1) && COVERED)}
        >
          {layer.kind === 'entry' ? <Container layer={layer} /> : <NativePage layer={layer} />}
        </View>
      ))}
    </View>
  );
}

interface PhoneProps {
  simulator: Simulator;
  /** What the phone shows when nothing is open. */
  home?: ReactNode;
}

/** The screen of the simulated phone: the host's containers and native pages, and what it lays over them. */
export function Phone({ simulator, home }: PhoneProps) {
  return (
    <SimulatorProvider value={simulator}>
      <View style={styles.phone}>
        <Layers home={home} />
        <OtherApp />
        <StatusBar />
        {home && <PhoneKeys />}
        <GuideOverlay />
        <Toast />
        <WaitBox />
        <DialogBox />
      </View>
    </SimulatorProvider>
  );
}

const styles = StyleSheet.create({
  phone: { flex: 1, overflow: 'hidden', backgroundColor: '#fff' },
});

import type { HeardSound } from '../host/SilentRecorder';
import { composeSong } from '../media/composeSong';
import { joinSounds } from './joinSounds';

/** How loud a voice is, from 0 to 100. */
function createMeter(stream: MediaStream): () => number {
  const context = new AudioContext();
  const analyser = context.createAnalyser();
  context.createMediaStreamSource(stream).connect(analyser);
  const samples = new Float32Array(analyser.fftSize);
  return () => {
    analyser.getFloatTimeDomainData(samples);
    const power = samples.reduce((sum, sample) => sum + sample * sample, 0) / samples.length;
    return Math.min(100, Math.round(Math.sqrt(power) * 400));
  };
}

async function listen(): Promise<HeardSound> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
  const recorder = new MediaRecorder(stream);
  const parts: Blob[] = [];
  recorder.ondataavailable = ({ data }) => void parts.push(data);
  recorder.start();
  const getLevel = createMeter(stream);
  const end = (seconds: number) =>
    new Promise<Blob>((resolve) => {
      recorder.onstop = () => {
        const sound = new Blob(parts, { type: recorder.mimeType });
        // It was opened a moment after the user pressed the button, and too late for a very short sound.
        resolve(joinSounds([sound], seconds).catch(() => sound));
      };
      recorder.stop();
      for (const track of stream.getTracks()) track.stop();
    });
  return { getLevel, end };
}

/** The browser's microphone. Until it is open, and where there is none, a melody stands in for what was said. */
export function openMicrophone(): HeardSound {
  let heard: HeardSound | undefined;
  let hasEnded = false;
  listen().then(
    (sound) => {
      if (hasEnded) void sound.end(0);
      else heard = sound;
    },
    () => {},
  );
  return {
    getLevel: () => heard?.getLevel(),
    end(seconds) {
      hasEnded = true;
      return heard ? heard.end(seconds) : Promise.resolve(composeSong(Math.round(seconds * 10), seconds));
    },
  };
}

/** What one Bluetooth write carries, the header included. */
const FRAME_BYTES = 20;
/** Number of the packet, number of the frame, frames in all. */
const HEADER_BYTES = 3;
const PAYLOAD_BYTES = FRAME_BYTES - HEADER_BYTES;

let nextPacket = 0;

/** Splits a text into the frames in which it travels. */
export function toFrames(text: string): Uint8Array[] {
  const bytes = new TextEncoder().encode(text);
  const count = Math.ceil(bytes.length / PAYLOAD_BYTES);
  nextPacket = (nextPacket + 1) % 256;
  return Array.from({ length: count }, (_, index) =>
    Uint8Array.of(nextPacket, index, count, ...bytes.slice(index * PAYLOAD_BYTES, (index + 1) * PAYLOAD_BYTES)),
  );
}

/** Puts frames together again, whatever their order. */
export class FrameJoiner {
  private packet = -1;
  private parts: (Uint8Array | undefined)[] = [];

  constructor(private readonly onText: (text: string) => void) {}

  receive(frame: Uint8Array): void {
    const [packet = 0, index = 0, count = 0] = frame;
    if (packet !== this.packet) {
      // A frame of the packet before was lost: what has come of it is handed on, cut as it is.
      this.flush();
      this.packet = packet;
      this.parts = Array.from({ length: count });
    }
    if (this.parts.length === 0) return;
    this.parts[index] = frame.slice(HEADER_BYTES);
    if (this.parts.every(Boolean)) this.flush();
  }

  private flush(): void {
    const bytes = this.parts.flatMap((part) => [...(part ?? [])]);
    this.parts = [];
    if (bytes.length > 0) this.onText(new TextDecoder().decode(Uint8Array.from(bytes)));
  }
}

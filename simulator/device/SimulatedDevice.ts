import type { SimulatedArea } from '../areas/SimulatedArea';
import { pause } from '../world/pause';
import { currentDevice, type World } from '../world/World';

interface DeviceCommand {
  messageId: string;
  cmd: string;
  data: Record<string, unknown>;
  reply: boolean;
}

export interface DeviceReply {
  code: number;
  msg?: string;
  /** The result; it travels as JSON text. */
  ext?: unknown;
}

type Handler = (data: Record<string, unknown>, world: World) => DeviceReply | Promise<DeviceReply>;

/** The family's devices behind the MQTT link. */
export class SimulatedDevice {
  readonly commands: DeviceCommand[] = [];
  private readonly handlers = new Map<string, Handler>();
  private hasAreaCommands = false;

  constructor(
    private readonly world: World,
    private readonly loadAreas: () => Promise<readonly SimulatedArea[]>,
    private readonly sendToApp: (mqtt: string) => void,
  ) {}

  /** Forgets what it was taught; the areas teach it again. */
  startAnew(): void {
    this.handlers.clear();
    this.hasAreaCommands = false;
  }

  on(cmd: string, handler: Handler): this {
    this.handlers.set(cmd, handler);
    return this;
  }

  /** Loaded with the first command. Handlers given before win. */
  private async addAreaCommands(): Promise<void> {
    const areas = await this.loadAreas();
    if (this.hasAreaCommands) return;
    this.hasAreaCommands = true;
    const givenBefore = [...this.handlers];
    for (const { commands = [] } of areas) for (const addCommands of commands) addCommands(this, this.world);
    for (const [cmd, handler] of givenBefore) this.handlers.set(cmd, handler);
  }

  /** A device that is offline stays silent; one that doesn't know the command says so. */
  async receive(command: DeviceCommand): Promise<void> {
    this.commands.push(command);
    if (!currentDevice(this.world)?.isOnline) return;
    await this.addAreaCommands();
    await pause(this.world.latency);
    const handler = this.handlers.get(command.cmd);
    if (!handler) console.error(`The simulated device doesn't know the command ${command.cmd}.`);
    const reply = handler ? await handler(command.data, this.world) : { code: 404, msg: '设备不支持该指令' };
    if (command.reply) this.answer(command, reply);
  }

  private answer({ cmd, messageId }: DeviceCommand, { ext, ...reply }: DeviceReply): void {
    this.report(`reply${cmd}`, {
      ...reply,
      replyTo: messageId,
      ...(ext !== undefined && { ext: JSON.stringify(ext) }),
    });
  }

  /** A message of the device. A record that answers no command travels as JSON text. */
  report(cmd: string, data: unknown): void {
    const isText = !cmd.startsWith('reply') && typeof data === 'object';
    this.sendToApp(JSON.stringify({ cmd, data: isText ? JSON.stringify(data) : data }));
  }
}

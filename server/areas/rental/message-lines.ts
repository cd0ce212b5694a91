import { DeviceTrip } from './tables';

/** One line of a delivery's message. */
export interface MessageLine {
  text: string;
  /** The device that it is about, if it is about one. */
  deviceId?: number;
  /** How many machines it says that the device gets. */
  qty: number;
  /** What somebody has typed in front of that, and behind it. */
  before: string;
  behind: string;
}

type Described = Pick<DeviceTrip, 'rentalContractInstallItmId' | 'text'>;

/** Finds the lines about devices by their texts, whatever number of machines they say. */
export function readMessage(message: string, devices: Described[]): MessageLine[] {
  const texts = message ? message.split('\n') : [];
  const lines: MessageLine[] = texts.map((text) => ({ text, qty: 0, before: '', behind: '' }));
  const places = devices.map(({ rentalContractInstallItmId: deviceId, text }) => ({
    deviceId,
    place: withoutNumber(text),
  }));
  // The longest first, since "Room 12" begins with "Room 1".
  places.sort((one, other) => other.place.length - one.place.length);
  for (const { deviceId, place } of places) {
    const line = lines.find((one) => !one.deviceId && one.text.includes(place));
    if (!line) continue;
    const [start, ...rest] = line.text.split(place);
    line.deviceId = deviceId;
    line.before = start.replace(/\d+(\.\d+)?$/, '');
    line.qty = Number(start.slice(line.before.length));
    line.behind = rest.join(place);
  }
  return lines;
}

/**
 * Changes the lines about devices where they stand, and puts new ones in front. What somebody has
 * typed around one that another message has `dropped` comes with its device.
 */
export function writeMessage(
  lines: MessageLine[],
  trips: (Described & { qty: number })[],
  dropped: MessageLine[],
): string {
  const written = lines.map(({ deviceId, text }) => (deviceId ? undefined : text));
  const added: string[] = [];
  for (const { rentalContractInstallItmId, qty, text } of trips) {
    const isAbout = ({ deviceId }: MessageLine) => deviceId === rentalContractInstallItmId;
    const at = lines.findIndex(isAbout);
    const former = (at < 0 ? dropped : lines).filter(isAbout);
    const before = former.map((line) => line.before).join('');
    const behind = former.map((line) => line.behind).join('');
    const line = before + qty + withoutNumber(text) + behind;
    if (at < 0) added.push(line);
    else written[at] = line;
  }
  return [...added, ...written.filter((line) => line !== undefined)].join('\n');
}

/** "2 × Mono Copier A4 · Library" without the 2. */
function withoutNumber(text: string): string {
  return text.replace(/^[\d.]+/, '');
}

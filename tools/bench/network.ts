/*
 * Measures how long the client's network code works on its messages, without a server. Sample
 * messages are filled with computed values and packed by the game's own buildPacket; they then go
 * either straight through packing and parsing, or through the real Connection, whose WebSocket is
 * replaced by a silent one. The variable lastSocket hands that socket from its constructor to
 * openConnection, so a connection must be opened before frames are fed in. The results are lines
 * of text.
 */
import { pathToFileURL } from 'node:url';
import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { keys } from '@/config/settings';
import { buildPacket } from '@/network/buildPacket';
import { Connection } from '@/network/Connection';
import { DataBuffer } from '@/network/DataBuffer';
import { PROTOCOL_STRUCTS, Protocol } from '@/network/protocol/Protocol';
import {
  type FieldLayout,
  layoutOf,
  ProtocolDataType,
  parseRecord,
  type RecordClass,
} from '@/network/protocol/ProtocolBase';

/** Messages of a player's minute or two, with their frequency. */
const MIX: [id: number, times: number][] = [
  [Protocol.C_2_S_KEEP_ALIVE, 12],
  [Protocol.S_2_C_KEEP_ALIVE, 12],
  [Protocol.C_2_S_LOGIN, 1],
  [Protocol.S_2_C_LOAD_CHAR_INFO, 1],
  [Protocol.S_2_C_CHAR_TIMELIST_INFO, 4],
  [Protocol.S_2_C_RESOURCES_INFO, 10],
  [Protocol.S_2_C_ALLGENERAL_INFO, 4],
  [Protocol.S_2_C_UPDATE_GENARALINFO, 12],
  [Protocol.S_2_C_ALL_FORMATION_INFOS, 1],
  [Protocol.S_2_C_CITY_INFOS, 2],
  [Protocol.S_2_C_ADD_NEW_EQUIPMENT, 4],
  [Protocol.C_2_S_REQUEST_BATTLE_PVE, 6],
  [Protocol.S_2_C_BATTLE_DROPED_INFO, 6],
  [Protocol.C_2_S_CHAT_MSG, 2],
  [Protocol.S_2_C_CHAT_MSG, 20],
  [Protocol.S_2_C_LOAD_RANK_INFO, 2],
  [Protocol.S_2_C_AREA_REQUEST_PARTLOAD, 1],
];
const TEXTS = ['关羽', '张翼德', 'Zhuge Liang', '服务器一区', 's12'];

/** Packed record of a message, with its number before it. */
interface Sample {
  readonly id: number;
  readonly clazz: RecordClass;
  readonly values: object;
  readonly message: Uint8Array<ArrayBuffer>;
}

export async function bench(): Promise<string[]> {
  const { debug } = console;
  // Anything logged while a message is handled would count in the measured times.
  console.debug = () => {};
  try {
    // The order counts: the list is evaluated from left to right, and the character load must come
    // before the two races, which would warm up the code.
    return [loadCharacter(), ...packAndUnpack(), sealAndOpen()];
  } finally {
    console.debug = debug;
  }
}

/** Measures the first messages after the login, each of another kind, without a warm-up. */
function loadCharacter(): string {
  const answers = [...PROTOCOL_STRUCTS].filter(([, clazz]) => clazz.type.startsWith('S_2_C_'));
  // Packing and encrypting happen before the clock starts, so that only the receiving is timed.
  const frames = answers.slice(0, 500).map(([id]) => frameOf(sampleOf(id)));
  const socket = openConnection();
  const blocks = frames.map((frame) => {
    const start = performance.now();
    socket.receive(frame);
    return performance.now() - start;
  });
  const longest = Math.max(...blocks).toFixed(1);
  return `character load of ${frames.length} messages: blocks for ${longest} ms at most (limit 8)`;
}

/** Measures the codec alone. */
function packAndUnpack(): string[] {
  const samples = mix();
  const buffer = new DataBuffer();
  const [pack, unpack] = race(samples.length, [
    () => {
      for (const { clazz, values } of samples) {
        buffer.clear();
        buildPacket(clazz, values as never, buffer);
      }
    },
    () => {
      for (const { clazz, message } of samples) parseRecord(clazz, new DataBuffer(message));
    },
  ]);
  return [`pack: ${pack} µs a message`, `unpack: ${unpack} µs a message`];
}

/** Measures the connection's whole work for a message, beside the cipher and the digest alone. */
function sealAndOpen(): string {
  const samples = mix();
  const frames = samples.map(frameOf);
  const ciphers = frames.map((frame) => frame.slice(4));
  // Zeros suffice, as the cipher's cost depends on the length and not on the content.
  const sealed = samples.map(({ message }) => new Uint8Array(20 + message.length));
  const key = new TextEncoder().encode(keys.session);
  const vector = new Uint8Array(16);
  const connection = Connection.get();
  const socket = openConnection();
  const [all, alone] = race(samples.length, [
    () => {
      for (const { id, clazz, values } of samples)
        connection.socketSend(id, clazz, values as never);
      // Closing the connection delivers the waiting messages at once.
      connection.closeSocket();
      for (const frame of frames) socket.receive(frame);
    },
    () => {
      for (const { message } of samples) md5(message);
      // Noble lets a cipher object encrypt only once, so each message gets its own.
      for (const plain of sealed) cbc(key, vector).encrypt(plain);
      for (const cipher of ciphers) cbc(key, vector).decrypt(cipher);
    },
  ]);
  // The results of the race are texts, and have to become numbers again: 30.00 and 25.00 give
  // 1.20.
  const times = (Number(all) / Number(alone)).toFixed(2);
  return `send and receive: ${all} µs a message, ${times} times cipher and digest alone (limit 1.5)`;
}

/** Microseconds for each message. The runs take turns, and the best turn counts. */
function race(messages: number, runs: (() => void)[]): string[] {
  const best = runs.map(() => Number.POSITIVE_INFINITY);
  for (let turn = 0; turn < 500; turn++) {
    // Taking turns spreads a slow moment of the machine over all runs, instead of spoiling just
    // one of them.
    for (const [i, run] of runs.entries()) {
      const start = performance.now();
      for (let again = 0; again < 4; again++) run();
      best[i] = Math.min(best[i]!, performance.now() - start);
    }
  }
  // The best time covers four runs over all messages: with the 100 messages of the mix, 0.5 ms
  // become 0.5 * 1000 / 4 / 100 = 1.25 µs.
  return best.map((ms) => ((ms * 1000) / 4 / messages).toFixed(2));
}

/** Replacement for the browser's socket, which drops sent messages and delivers prepared ones. */
class SilentSocket {
  static readonly OPEN = 1;
  static readonly CLOSED = 3;
  /**
   * Stays open even after close(), which does nothing here.
   */
  readonly readyState = SilentSocket.OPEN;
  onopen?: () => void;
  onmessage?: (event: { data: ArrayBuffer }) => void;

  constructor() {
    lastSocket = this;
  }

  send(): void {}
  close(): void {}

  receive(frame: Uint8Array<ArrayBuffer>): void {
    // Hands over the whole buffer beneath the frame, so a frame must fill its buffer exactly, as
    // those of frameOf do.
    this.onmessage?.({ data: frame.buffer });
  }
}

let lastSocket: SilentSocket;

function openConnection(): SilentSocket {
  // Has to happen before connect(), which creates its socket from the global class. No network
  // event follows, so onopen is called by hand.
  Object.assign(globalThis, { WebSocket: SilentSocket });
  Connection.get().connect('');
  lastSocket.onopen?.();
  return lastSocket;
}

function frameOf({ message }: Sample): Uint8Array<ArrayBuffer> {
  const cipher = cbc(new TextEncoder().encode(keys.session), new Uint8Array(16)).encrypt(message);
  const frame = new Uint8Array(4 + cipher.length);
  // The length is little-endian and includes its own four bytes: a message of 20 bytes is padded
  // to 32, and its frame says 36.
  new DataView(frame.buffer).setInt32(0, frame.length, true);
  frame.set(cipher, 4);
  return frame;
}

/** Mix of messages, with the frequent ones spread between the others. */
function mix(): Sample[] {
  const kinds = MIX.map(([id, times]) => ({ sample: sampleOf(id), times }));
  const turns = Math.max(...kinds.map(({ times }) => times));
  // A kind takes part in as many turns as its frequency, from the first one on. With a highest
  // frequency of 20, a kind with 4 appears in turns 0 to 3, and the last eight turns hold nothing
  // but chat.
  return Array.from({ length: turns }, (_, turn) =>
    kinds.filter(({ times }) => turn < times).map(({ sample }) => sample),
  ).flat();
}

function sampleOf(id: number): Sample {
  const clazz = PROTOCOL_STRUCTS.get(id);
  if (!clazz) throw new Error(`no message ${id}`);
  const values = JSON.parse(JSON.stringify(valuesOf(clazz, id)));
  const buffer = new DataBuffer();
  buffer.writeInt(id);
  buildPacket(clazz, values as never, buffer);
  // The copy gets a buffer of its own, without the spare room or later changes of the packing
  // buffer.
  return { id, clazz, values, message: buffer.unread.slice() };
}

/**
 * A string can have a length too, but that is not a number of entries.
 */
const isList = (field: FieldLayout) =>
  field.length !== undefined && field.type !== ProtocolDataType.DT_STRING;

/** Plausible values for a record, with eight entries in each list. */
function valuesOf(clazz: RecordClass, seed: number): object {
  const entries = layoutOf(clazz).map((field, place) => {
    const value = (i: number) => {
      // The same seed gives the same values in each run. Seed 10, place 2 and entry 3 make 327:
      // text 2, small number 28, or large number 246.
      const number = seed * 31 + place * 7 + i;
      if (field.clazz) return valuesOf(field.clazz, number);
      if (field.type === ProtocolDataType.DT_STRING) return TEXTS[number % TEXTS.length];
      // Relies on the order of the enum. Small numbers stay within 1 to 100, which fits even a
      // signed byte.
      const isSmall = field.type <= ProtocolDataType.DT_USHORT;
      return 1 + (isSmall ? number % 100 : (number * 2654435) % 1_000_000);
    };
    // Must equal the number of entries that lists of open length get below, or the record would
    // contradict itself.
    if (field.counts) return [field.name, 8];
    if (!isList(field)) return [field.name, value(0)];
    // A negative length marks an open list; a fixed one keeps its own length.
    const length = field.length! < 0 ? 8 : field.length!;
    return [field.name, Array.from({ length }, (_, i) => value(i))];
  });
  return Object.fromEntries(entries);
}

// Runs only when the script is started directly, not when it is imported. It has to stay at the
// end, since bench() needs constants and variables that are declared further up.
if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  console.log((await bench()).join('\n'));
  process.exit();
}

import { pathToFileURL } from 'node:url';
import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import protobuf from 'protobufjs';
import { buildPacket } from '@/network/buildPacket';
import { DataBuffer } from '@/network/DataBuffer';
import { PROTOCOL_STRUCTS, Protocol } from '@/network/protocol/Protocol';
import {
  type FieldLayout,
  layoutOf,
  ProtocolDataType,
  parseRecord,
  type RecordClass,
} from '@/network/protocol/ProtocolBase';

type Values = Record<string, unknown>;

interface Sample {
  readonly clazz: RecordClass;
  readonly values: Values;
  /** The same record as protobufjs speaks it. */
  readonly type: protobuf.Type;
}

/** What a player sends and gets in a minute or two, each as often as it comes. */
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
const LIST = 8;
const TEXTS = ['关羽', '张翼德', 'Zhuge Liang', '服务器一区', 's12'];

export const samples = (): Sample[] => {
  const root = new protobuf.Root();
  const kinds = MIX.map(([id, times]) => {
    const clazz = PROTOCOL_STRUCTS.get(id);
    if (!clazz) throw new Error(`no message ${id}`);
    const type = protobufType(root, clazz);
    return { sample: { clazz, values: sampleOf(clazz, id), type }, times };
  });
  // Spread the frequent ones between the others.
  const most = Math.max(...kinds.map((kind) => kind.times));
  return Array.from({ length: most }, (_, turn) =>
    kinds.filter((kind) => turn < kind.times).map((kind) => kind.sample),
  ).flat();
};

export function sampleOf(clazz: RecordClass, seed: number): Values {
  const value = (field: FieldLayout, place: number): unknown => {
    const number = seed * 31 + place * 7;
    switch (field.type) {
      case ProtocolDataType.DT_STRING:
        return TEXTS[number % TEXTS.length];
      case ProtocolDataType.DT_OBJECT:
        return sampleOf(field.clazz!, number);
      case ProtocolDataType.DT_CHAR:
      case ProtocolDataType.DT_UCHAR:
        return (number % 9) + 1;
      case ProtocolDataType.DT_DOUBLE:
        return number / 8;
      case ProtocolDataType.DT_SHORT:
      case ProtocolDataType.DT_USHORT:
        return (number % 300) + 1;
      default:
        return ((number * 2654435) % 1_000_000) + 1;
    }
  };
  const isList = (field: FieldLayout) =>
    field.length !== undefined && field.type !== ProtocolDataType.DT_STRING;
  const many = (field: FieldLayout) => (field.length! < 0 ? LIST : field.length!);
  return Object.fromEntries(
    layoutOf(clazz).map((field, place) => {
      if (field.counts) return [field.name, isList(field.counts) ? many(field.counts) : 9];
      if (!isList(field)) return [field.name, value(field, place)];
      return [field.name, Array.from({ length: many(field) }, (_, i) => value(field, place + i))];
    }),
  );
}

const PROTOBUF_TYPES: Partial<Record<ProtocolDataType, string>> = {
  [ProtocolDataType.DT_LONGLONG]: 'int64',
  [ProtocolDataType.DT_ULONGLONG]: 'uint64',
  [ProtocolDataType.DT_DOUBLE]: 'double',
  [ProtocolDataType.DT_STRING]: 'string',
  [ProtocolDataType.DT_UINT]: 'uint32',
};

function protobufType(root: protobuf.Root, clazz: RecordClass): protobuf.Type {
  const known = root.get(clazz.name);
  if (known instanceof protobuf.Type) return known;
  const type = new protobuf.Type(clazz.name);
  root.add(type);
  for (const [place, field] of layoutOf(clazz).entries()) {
    const isList = field.length !== undefined && field.type !== ProtocolDataType.DT_STRING;
    const kind = field.clazz
      ? protobufType(root, field.clazz).name
      : (PROTOBUF_TYPES[field.type] ?? 'int32');
    type.add(new protobuf.Field(field.name, place + 1, kind, isList ? 'repeated' : undefined));
  }
  return type;
}

/** The best of several runs in microseconds a message. */
function time(messages: number, run: () => void): number {
  let best = Number.POSITIVE_INFINITY;
  for (let round = 0; round < 12; round++) {
    const start = performance.now();
    for (let i = 0; i < 50; i++) run();
    best = Math.min(best, performance.now() - start);
  }
  return (best * 1000) / 50 / messages;
}

export async function bench(): Promise<string[]> {
  protobuf.util.Long = undefined as never;
  protobuf.configure();
  const mix = samples();
  const packed = mix.map(({ clazz, values }) => buildPacket(clazz, values as never).unread.slice());
  const protos = mix.map(({ type, values }) => type.encode(values).finish());
  const buffer = new DataBuffer(); buffer.writeBinary(new Uint8Array(20000)); const pack = time(mix.length, () => { for (const { clazz, values } of mix) { buffer.clear(); buildPacket(clazz, values as never, buffer); } });
  const unpack = time(mix.length, () => { for (const [i, { clazz }] of mix.entries()) parseRecord(clazz, new DataBuffer(packed[i])); });
  const ppack = time(mix.length, () => { for (const { type, values } of mix) type.encode(values).finish(); });
  const punpack = time(mix.length, () => { for (const [i, { type }] of mix.entries()) type.decode(protos[i]!); });
  const key = new Uint8Array(32).fill(7);
  const iv = new Uint8Array(16);
  const ciphered = packed.map((p) => cbc(key, iv).encrypt(p));
  const dig = time(mix.length, () => { for (const p of packed) md5(p); });
  const enc = time(mix.length, () => { for (const p of packed) cbc(key, iv).encrypt(p); });
  const dec = time(mix.length, () => { for (const p of ciphered) cbc(key, iv).decrypt(p); });
  const size = packed.reduce((s, p) => s + p.length, 0) / packed.length;
  return [`messages ${mix.length} avg ${size.toFixed(0)} B, protobuf ${(protos.reduce((s, p) => s + p.length, 0) / protos.length).toFixed(0)} B`, `pack ${pack.toFixed(2)} unpack ${unpack.toFixed(2)}`, `protobuf pack ${ppack.toFixed(2)} unpack ${punpack.toFixed(2)}`, `md5 ${dig.toFixed(2)} encrypt ${enc.toFixed(2)} decrypt ${dec.toFixed(2)}`];
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  for (const line of await bench()) console.log(line);
}

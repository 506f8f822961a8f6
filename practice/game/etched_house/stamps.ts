import { EtchedJson, type StampRow } from '@/static_data/EtchedJson';
import type { Item } from '../equipment/Item';
import { table } from '../table';

const etched = table(EtchedJson);

/** Kinds of stamps as goods, in the order of an item's slots. */
export const STAMP_KINDS = Object.values(etched.json).map(({ type }) => type);

const stamps = new Map(
  Object.values(etched.json).map(({ type, Level }) => [type, Object.values(Level)]),
);
export const stampsOf = (kind: number): readonly StampRow[] => stamps.get(kind) ?? [];

/** Fight power from the stamps on an item. */
export function powerOfStamps({ stamps: worn }: Item): number {
  const [attack, defence, soldiers] = STAMP_KINDS.map(
    (kind, slot) => stampsOf(kind).find(({ ident }) => ident === worn[slot])?.value ?? 0,
  );
  return attack! + defence! + soldiers! / 10;
}

import type { SimplePlayerData } from '@/network/protocol/ProtocolCompetition';

/** Seat in the bracket, of a player or of the winner of the fight below it. */
export class BTreeNode {
  leftNode: BTreeNode | null = null;
  rightNode: BTreeNode | null = null;
  /** Winners are the very records of their own seats. */
  data: SimplePlayerData | null = null;

  constructor(readonly pos: number) {}
}

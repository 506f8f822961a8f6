import type { SimplePlayerData } from '@/network/protocol/ProtocolCompetition';

/** A seat in the bracket: a player's own, or that of whoever wins the fight below it. */
export class BTreeNode {
  leftNode: BTreeNode | null = null;
  rightNode: BTreeNode | null = null;
  /** Winners are the very records of their own seats. */
  data: SimplePlayerData | null = null;

  constructor(readonly pos: number) {}
}

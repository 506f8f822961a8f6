import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import type { Service } from '../feature';
import type { Player } from '../Player';

/** Somebody in a raid team. */
export class RaidMember {
  /** From 1. */
  seat = 0;
  isReady = false;
  isAway = false;
  general: GeneralInfo | null = null;
  /** Where his general stands, 1 to 9; 0 for nowhere yet. */
  place = 0;
  /** When his client gave a sign of life last, in milliseconds. */
  seenAt = Date.now();

  constructor(
    readonly player: Player,
    /** The name of his server. */
    readonly home: string,
    /** Only of those whom somebody plays. */
    readonly service?: Service,
  ) {}

  is(accid: number, home: string): boolean {
    return this.player.id === accid && this.home === home;
  }
}

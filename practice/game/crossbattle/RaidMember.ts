import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import type { Service } from '../feature';
import type { Player } from '../Player';

/** Member of a raid team. */
export class RaidMember {
  /** Number of the seat, from 1. */
  seat = 0;
  isReady = false;
  isAway = false;
  general: GeneralInfo | null = null;
  /** Place of his general, from 1 to 9; 0 for none. */
  place = 0;
  /** Time of his client's last request, in milliseconds. */
  seenAt = Date.now();

  constructor(
    readonly player: Player,
    /** Name of his server. */
    readonly home: string,
    /** Service of a player; undefined for a simulated lord. */
    readonly service?: Service,
  ) {}

  is(accid: number, home: string): boolean {
    return this.player.id === accid && this.home === home;
  }
}

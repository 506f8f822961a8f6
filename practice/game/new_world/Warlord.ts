import { LEGION_MEMBER_TYPE as Post } from '@/core/enum/LegionEnum';
import type { PracticeLink } from '../../link/PracticeLink';
import type { Player } from '../Player';
import type { Legion } from './Legion';

/** Somebody in the new world: a player, or a lord whom nobody plays. */
export class Warlord {
  legion: Legion | null = null;
  post = Post.NORMAL;
  /** What he has done for his legion. */
  contribute = 0;
  /** His points in the war, which stay until the next one. */
  score = 0;
  /** The message at the door of his house. */
  door = '';

  constructor(
    readonly player: Player,
    readonly server: { readonly id: string; readonly name: string },
    /** Reaches who plays him; a lord whom nobody plays has none. */
    readonly send?: PracticeLink['send'],
  ) {}

  get id(): number {
    return this.player.id;
  }

  get name(): string {
    return this.player.name;
  }

  get level(): number {
    return this.player.level;
  }

  get country(): number {
    return this.player.info.country_id;
  }
}

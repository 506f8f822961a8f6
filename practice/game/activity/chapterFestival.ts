import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { mapOf } from '../campaign/chapters';
import type { Feature } from '../feature';
import { festival, runOf } from './festivals';

/** Level of a chapter's first enemies. */
function levelOf(chapter: number): number {
  const [first] = Object.values(mapOf(chapter)?.data.Troop ?? {});
  return first?.Army[0].level ?? 0;
}

/**
 * Activity that opens an additional campaign chapter: the hardest one for the lord's level, in a
 * list from easy to hard. Each run restores the enemies.
 */
export function chapterFestival(
  type: ACTIVITY_TYPE,
  name: string,
  chapters: readonly number[],
): Feature {
  const levels = chapters.map(levelOf);
  const play: Parameters<typeof festival>[2] = (player, { on, send, today, tellDay }) => {
    const { beaten, info } = player;
    const chapter = () => chapters[levels.findLastIndex((level) => level <= player.level)] ?? 0;

    on(Protocol.C_2_S_ACTIVITY_INSTANCE_INFO, ({ activity_type }) => {
      if (activity_type !== type) return;
      if (today() === 0) return tellDay();
      const instance_id = chapter();
      const npc_id_ary = [...(beaten.get(instance_id) ?? [])];
      send(Protocol.S_2_C_ACTIVITY_INSTANCE_INFO, { instance_id, npc_id_ary });
    });

    return {
      value: chapter,
      begin() {
        const others = info.counterpart_loc.filter((id) => !chapters.includes(id));
        info.counterpart_loc = today() > 0 ? [...others, ...chapters] : others;
        for (const id of chapters) beaten.delete(id);
      },
    };
  };
  return festival(type, name, play, ({ level }) => (level >= levels[0] ? runOf(type) : undefined));
}

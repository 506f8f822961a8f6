import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import type { BattleDropedInfo } from '@/network/protocol/ProtocolBattle';
import { NoticeUtil } from '@/utils/NoticeUtil';

const { MILITARY, EQUIPMENT, MATERIAL, SKILL_CARD } = REWARD_GOODS_TYPE;
/** Frames without a further fight after which the player is told. */
const PAUSE = 15;

/** Tells the player what his fights have brought: all at once for fights that end one right after another. */
export class SpoilNews {
  private _spoils: BattleDropedInfo[] = [];

  add(drops: BattleDropedInfo): void {
    this._spoils.push(drops);
    const count = this._spoils.length;
    UpdateManager.instance.registerFrameUpdate(PAUSE, () => {
      if (count === this._spoils.length) {
        this._tell();
      }
    });
  }

  private _tell(): void {
    const sums = new Map<string, [kind: number, id: number, count: number]>();
    for (const [kind, id, count] of this._spoils.flatMap(thingsOf)) {
      const key = `${kind} ${id}`;
      sums.set(key, [kind, id, count + (sums.get(key)?.[2] ?? 0)]);
    }
    this._spoils = [];
    NoticeUtil.showRewards([...sums.values()]);
  }
}

/** Resources have no id; where there is one, 0 stands for nothing. */
function thingsOf(drops: BattleDropedInfo): [kind: number, id: number, count: number][] {
  const things: [number, number, number][] = [
    [MILITARY, 0, drops.geste],
    [EQUIPMENT, drops.item_id, drops.item_id && 1],
    [drops.jade_type, 0, drops.jade_num],
    [MATERIAL, drops.material_id, drops.material_id && drops.material_num],
    [SKILL_CARD, drops.skill_card_id, drops.skill_card_id && drops.skill_card_num],
  ];
  return things.filter(([, , count]) => count > 0);
}

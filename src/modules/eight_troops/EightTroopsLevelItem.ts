/*
 * Fills the entry of one difficulty: its name, the level needed, the rewards of the last front,
 * and a button that asks the server to enter. The difficulty must be set before start() runs,
 * since what is shown is derived from it there.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { addCopy, Button, Label, Node, prefabRef, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { LEVELS_OF_FRONTS } from '@/rules/eightTroops';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { placeOf } from '../campaign/chapterName';
import { EightTroopsEnterRewardItem } from './EightTroopsEnterRewardItem';
import { amountOf, rewardsOfFronts } from './rewardsOfFronts';

/** A difficulty, with what its last front gives. */
export class EightTroopsLevelItem extends UIItem {
  /** Difficulty from 1 to 4. */
  level = 1;
  _rewardItem = prefabRef();

  private _name = ref(Label, 'name');
  private _limit = ref(Label, 'limit');
  private _rewards = ref(Node, 'rewards');
  private _enter = ref(Button, 'enter');

  override start(): void {
    const chapter = StaticData.instance.campaign.getShibingByLevel(this.level);
    // Difficulties count from 1, the list from 0; one beyond the list needs level 0, which locks
    // nobody out.
    const needed = LEVELS_OF_FRONTS[this.level - 1] ?? 0;
    this._name.text = chapter ? placeOf(chapter) : '';
    this._limit.text = getText('eightTroops.enter.level', needed);
    this._enter.interactable = Account.get().role.level >= needed;
    // The last entry stands for the last front, and its second part holds the rewards; without
    // fronts nothing is added.
    for (const reward of rewardsOfFronts(this.level).at(-1)?.[1] ?? []) {
      const [kind, id] = reward;
      const item = addCopy(this._rewards, this._rewardItem, EightTroopsEnterRewardItem);
      // The count is replaced by amountOf, so the item shows that number and hands it to its tip
      // as well.
      item.init([kind, id, amountOf(reward)]);
    }
  }

  onEnter(): void {
    ask(Protocol.C_2_S_EIGHT_TROOS_ENTRY, { level: this.level }, Protocol.S_2_C_EIGHT_TROOS_ENTRY);
  }
}

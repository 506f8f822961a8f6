/*
 * Copies one server message of amounts into plain fields and hands nearly all of them on to the
 * role's material store. The fields are set first, then the store, which emits its own
 * MATERIAL_UPDATE; REWARD_UPDATE comes last, so its listeners find both places up to date.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';

/** The goods that generals, children and the mansion use up. */
export class RewardResource extends Model {
  bunNum = 0;
  meatNum = 0;
  wineNum = 0;
  rewardOrder = 0;
  pearl = 0;
  jade = 0;
  censer = 0;
  amber = 0;
  sapphire = 0;
  langyaJade = 0;

  constructor(name = 'RewardResource') {
    super(name);
    this.hear(Protocol.S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO, this.take);
  }

  take(info: Answers['S_2_C_LOAD_REWARD_GENERAL_RESOURCE_INFO']): void {
    this.bunNum = info.bun_num;
    this.meatNum = info.meat_num;
    this.wineNum = info.wine_num;
    this.rewardOrder = info.reward_order;
    this.pearl = info.pearl;
    this.jade = info.jade;
    this.censer = info.censer;
    this.amber = info.amber;
    this.sapphire = info.sapphire;
    this.langyaJade = info.langyaJade;
    // The store also remembers these numbers and puts them under its next full load, so they
    // survive a load that omits them. rewardOrder is not passed on.
    Account.get().role.material.updateResources({
      [Kind.BUN]: info.bun_num,
      [Kind.MEAT]: info.meat_num,
      [Kind.WINE]: info.wine_num,
      [Kind.PEARL]: info.pearl,
      [Kind.JADE]: info.jade,
      [Kind.CENSER]: info.censer,
      [Kind.AMBER]: info.amber,
      [Kind.SAPPHIRE]: info.sapphire,
      [Kind.LANGYA_JADE]: info.langyaJade,
    });
    EventCenter.instance.emit(EventEnum.REWARD_UPDATE);
  }
}

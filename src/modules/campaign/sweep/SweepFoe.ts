import { Account } from '@/cache/account/Account';
import type { EquipmentLinkData } from '@/cache/equipment/EquipmentLinkData';
import { ask } from '@/core/common/ask';
import { BattlePveEnum } from '@/core/enum/BattleEnum';
import { CampaignTypeEnum, NpcTypeEnum } from '@/core/enum/CampaignEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { clock } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { ordersForAttack, priceOfForce } from '@/rules/campaignFights';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { type Foe, fightHard } from '../prefight/fightRequests';
import { canForce, canReset, resetFights } from '../prefight/moreFights';
import { closeGenerals } from './closeGenerals';

const { ELITE, CROPS, TEAM } = NpcTypeEnum;
/** Milliseconds until the same enemy can be attacked again. */
const PAUSE = 500;

/** An enemy who leaves what the player is looking for. He is fought without watching. */
export class SweepFoe {
  /** The server has said that he can be fought. */
  isShown = false;
  /** The fight that was asked for last is one beyond those of the day. */
  isForce = false;

  private _restsUntil = 0;

  /** @param _onFight hears of every fight that begins */
  constructor(
    readonly link: EquipmentLinkData,
    private readonly _onFight: (foe: SweepFoe) => void,
  ) {}

  get place(): Foe {
    return { instance_id: Number(this.link.campaignId), npc_id: Number(this.link.npcId) };
  }

  get isResting(): boolean {
    return clock.now < this._restsUntil;
  }

  /** Military orders for a fight. */
  get orders(): number {
    const chapter = StaticData.instance.campaign.getById(this.link.campaignId);
    return ordersForAttack(chapter?.type ?? CampaignTypeEnum.NORMAL);
  }

  /** Fought in company, he has to be met on the map. */
  get isForTeams(): boolean {
    return this.link.linkType === CROPS || this.link.linkType === TEAM;
  }

  fight(): void {
    const { leftTime = 0, linkType } = this.link;
    if (Account.get().role.militaryOrder < 1) {
      warn('milleniumprison.militoryOrderlack');
    } else if (this.isForTeams) {
      this._meetOnMap(leftTime);
    } else if (leftTime > 0) {
      this._sweep();
    } else if (linkType === ELITE) {
      this._askToReset();
    } else {
      this._askToForce();
    }
  }

  private _meetOnMap(leftTime: number): void {
    if (leftTime <= 0) {
      warn('world.boss.battle.text64');
      return;
    }
    const { instance_id, npc_id } = this.place;
    closeGenerals();
    Account.get().role.campaign.showCampaign(instance_id, npc_id);
  }

  private _askToReset(): void {
    if (canReset(this.link.forceTime ?? 0)) {
      this._ask(getText('sweep.skill.tip.1'), () => resetFights(this.place));
    }
  }

  private _askToForce(): void {
    const used = this.link.forceTime ?? 0;
    if (canForce(used)) {
      const question = `${getText('lk.armydialog.text2')}${priceOfForce(used)}${getText('gold')}`;
      this._ask(question, () => this._attack(true));
    }
  }

  private _ask(content: string, success: () => void): void {
    const consumeTip = ConsumeTipEnum.STORM_NPC;
    this._rest();
    MessageBox.Show(Object.assign(new MessageBoxOption(content), { consumeTip, success }));
  }

  private _sweep(): void {
    this._rest();
    if (this.link.linkType === ELITE) {
      this._begin(false);
      fightHard(this.place, true);
    } else {
      this._attack(false);
    }
  }

  /** Unlike the screens before a battle, the server is told of a paid attack by 1. */
  private _attack(isForce: boolean): void {
    this._begin(isForce);
    ask(
      Protocol.C_2_S_REQUEST_BATTLE_PVE,
      {
        battle_type: BattlePveEnum.PVE_NORMAL,
        ...this.place,
        is_force_atk: isForce ? 1 : 0,
        is_show: 0,
      },
      [Protocol.S_2_C_BATTLE_DROPED_INFO, Protocol.S_2_C_BATTLE_FAILED],
    );
  }

  private _begin(isForce: boolean): void {
    this.isForce = isForce;
    this._onFight(this);
  }

  private _rest(): void {
    this._restsUntil = clock.now + PAUSE;
  }
}

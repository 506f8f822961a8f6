import { Account } from '@/cache/Account';
import type { EquipmentLinkData } from '@/cache/EquipmentLinkData';
import { lockUntil } from '@/core/common/lockUntil';
import { UIItem } from '@/core/common/UIItem';
import { BattlePveEnum } from '@/core/enum/BattleEnum';
import { CampaignTypeEnum, NpcTypeEnum } from '@/core/enum/CampaignEnum';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { mayReset, ordersForAttack, PRICE_OF_RESET, priceOfForce } from '@/rules/campaignFights';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

const { ELITE, CROPS, TEAM } = NpcTypeEnum;
const USED_UP = 0xff0707;
const LEFT = 0xfeffaa;
/** Seconds until the same enemy can be attacked again. */
const PAUSE = 0.5;

/** An enemy who leaves what the player is looking for. He fights him here without watching. */
export class GeneralSweepItem extends UIItem {
  /** The fight that was asked for last is one beyond those of the day. */
  isForce = false;
  /** Hears of every fight that this row begins. */
  onFight: ((row: GeneralSweepItem) => void) | null = null;

  private _instanceName = ref(Label, 'lb0');
  private _npcName = ref(Label, 'lb1_lb2/lb1');
  private _counts = ref(Label, 'lb1_lb2/lb2');
  private _itemName = ref(Label, 'lb3');
  private _btn = ref(Button, 'btn');
  private _btnLabel = ref(Label, 'btn/label');

  private _link!: EquipmentLinkData;

  get link(): EquipmentLinkData {
    return this._link;
  }
  set link(link: EquipmentLinkData) {
    this._link = link;
    this._instanceName.text = link.campaignName;
    this._npcName.text = link.npcName;
    if (link.equipName) {
      const { types } = StaticData.instance;
      this._itemName.text = link.equipName;
      this._itemName.node.color = types.getQualityColor(link.equipQuality ?? 0);
    }
  }

  get foe() {
    return { instance_id: Number(this._link.campaignId), npc_id: Number(this._link.npcId) };
  }

  /** What a fight takes. */
  get orders(): number {
    const chapter = StaticData.instance.campaign.getById(this._link.campaignId);
    return ordersForAttack(chapter?.type ?? CampaignTypeEnum.NORMAL);
  }

  /** Fought in company, he has to be met on the map. */
  get isForTeams(): boolean {
    return this._link.linkType === CROPS || this._link.linkType === TEAM;
  }

  lookUp(): void {
    Connection.get().send(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO, this.foe);
  }

  /** Shows the enemy, with how often he can still be fought today. */
  showCounts(): void {
    const { leftTime = 0, totalTime = 0 } = this._link;
    const isLeft = leftTime > 0;
    this.node.active = true;
    this._counts.text = `(${leftTime}/${totalTime})`;
    this._counts.node.color = isLeft ? LEFT : USED_UP;
    this._btnLabel.text = getText(isLeft ? 'dialog.pvp.text1' : 'lk.armydialog.cz');
  }

  // The button

  fight(): void {
    const { leftTime = 0, linkType } = this._link;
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
    const { instance_id, npc_id } = this.foe;
    this._rest();
    closeGenerals();
    Account.get().role.campaign.showCampaign(instance_id, npc_id);
  }

  private _askToReset(): void {
    const { gold, charInfo } = Account.get().role;
    const vip = charInfo?.vip_level ?? 0;
    if (gold < PRICE_OF_RESET) {
      warn('playerinfo.buyorder.error3');
    } else if (!mayReset(this._link.forceTime ?? 0, vip)) {
      warn('lk.attack.error7', vip + 1);
    } else {
      this._ask(getText('sweep.skill.tip.1'), () => {
        lockUntil(Protocol.S_2_C_INSTANCE_NPCINFO);
        Connection.get().send(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_RESET, this.foe);
      });
    }
  }

  private _askToForce(): void {
    const price = priceOfForce(this._link.forceTime ?? 0);
    if (Account.get().role.gold < price) {
      warn('lk.attack.error3');
    } else {
      this._ask(`${getText('lk.armydialog.text2')}${price}${getText('gold')}`, () =>
        this._attack(true),
      );
    }
  }

  private _ask(content: string, success: () => void): void {
    const consumeTip = ConsumeTipEnum.STORM_NPC;
    this._rest();
    MessageBox.Show(Object.assign(new MessageBoxOption(content), { consumeTip, success }));
  }

  private _sweep(): void {
    this._rest();
    if (this._link.linkType === ELITE) {
      this._begin(false);
      const request = { ...this.foe, is_auto: 1 };
      Connection.get().send(Protocol.C_2_S_REQUEST_BATTLE_HARD_PVE, request);
    } else {
      this._attack(false);
    }
  }

  /** Unlike the screens before a battle, the server is told of a paid attack by 1. */
  private _attack(isForce: boolean): void {
    this._begin(isForce);
    Connection.get().send(Protocol.C_2_S_REQUEST_BATTLE_PVE, {
      battle_type: BattlePveEnum.PVE_NORMAL,
      ...this.foe,
      is_force_atk: isForce ? 1 : 0,
      is_show: 0,
    });
  }

  private _begin(isForce: boolean): void {
    this.isForce = isForce;
    this.onFight?.(this);
    lockUntil(Protocol.S_2_C_BATTLE_DROPED_INFO, Protocol.S_2_C_BATTLE_FAILED);
  }

  private _rest(): void {
    this._btn.interactable = false;
    this.scheduleOnce(() => {
      this._btn.interactable = true;
    }, PAUSE);
  }
}

/** Makes way for the screen that the player is led to. */
export function closeGenerals(): void {
  UIManager.instance.hide(ViewModule.GENERAL_SWEEP_VIEW);
  UIManager.instance.hide(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_DEFAULT);
}

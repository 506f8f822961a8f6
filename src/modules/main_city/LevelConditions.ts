import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { LevelLimitTypeEnum } from '@/core/enum/CampaignEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref } from '@/engine';
import type { LevelConditionRow } from '@/static_data/LevelLimit';
import { StaticData } from '@/static_data/StaticData';
import { enterCampaign } from '@/utils/forwardToUI';
import { getText } from '@/utils/getText';
import { placeLine } from './placeLine';

/** No more conditions than this are shown. */
const SHOWN = 2;
const MET = 0x4a1f0f;
const NPC_UNMET = 0xac1e28;
const BUILD_UNMET = 0xd14e4c;
/** Distance of two conditions from the middle, where a single one stands. */
const APART = 28;

/**
 * Conditions of the main hall's next level besides money: a beaten enemy, or another building's
 * level.
 */
export class LevelConditions extends UIItem {
  private _copyText = ref(Label, 'copy_condition_txt');
  private _gotoCopyBtn = ref(Node, 'goto_copy_btn');
  private _copyCheck = ref(Node, 'check_task_icon');
  private _buildText = ref(Label, 'build_condition_txt');
  private _gotoBuildBtn = ref(Node, 'goto_build_btn');
  private _buildCheck = ref(Node, 'check_mark_icon');

  private _conditions: LevelConditionRow[] = [];
  /** Whether the enemy of a campaign condition has been beaten; asked for one after another. */
  private readonly _beaten = new Map<LevelConditionRow, boolean>();
  private _asked: LevelConditionRow | undefined;
  /** The chapter of an enemy who still stands. */
  private _instance = -1;

  get isEmpty(): boolean {
    return this._conditions.length === 0;
  }

  /** Text about the known missing conditions; empty when the hall can rise. */
  get missing(): string {
    if (this._npcConditions.some((condition) => this._beaten.get(condition) === false)) {
      return this._copyText.text;
    }
    return this._unmetBuilding ? this._buildText.text : '';
  }

  /** Takes the conditions of the player's level. */
  load(): void {
    const { level } = Account.get().role;
    const { Condition } = StaticData.instance.levelLimit.getLevelLimitByLevel(level);
    this._conditions = Condition.slice(0, SHOWN);
    this._askNext();
    this._refresh();
  }

  /** The server has told which enemies of the asked chapter are beaten. */
  onNpcsPassed(): void {
    if (this._asked) {
      const { campaign } = Account.get().role;
      this._beaten.set(this._asked, campaign.isNpcPass(this._asked.value1));
      this._askNext();
      this._refresh();
    }
  }

  onGotoCopy(): void {
    if (StaticData.instance.campaign.getById(this._instance)) {
      enterCampaign(this._instance);
      // The chapter may already lie below the panel.
      UIManager.instance.hide(ViewModule.BUILD_LEVEL_UP_VIEW);
    }
  }

  onGotoBuilding(): void {
    if (this._unmetBuilding) {
      Account.get().role.mainCity.showBuildLevelView(this._unmetBuilding.value0);
    }
  }

  private get _npcConditions(): LevelConditionRow[] {
    return this._conditions.filter(({ type }) => type === LevelLimitTypeEnum.CAMPAIGN);
  }

  private get _buildConditions(): LevelConditionRow[] {
    return this._conditions.filter(({ type }) => type === LevelLimitTypeEnum.BUILD);
  }

  private get _unmetBuilding(): LevelConditionRow | undefined {
    const { mainCity } = Account.get().role;
    return this._buildConditions.find(
      ({ value0, value1 }) => mainCity.getBuildLevelById(value0) < value1,
    );
  }

  private _askNext(): void {
    this._asked = this._npcConditions.find((condition) => !this._beaten.has(condition));
    if (this._asked) {
      Account.get().role.campaign.requestInstancePassedNpc(this._asked.value0);
    }
  }

  /** Shows the conditions; of two of one kind, the unmet one. */
  private _refresh(): void {
    const npcs = this._npcConditions;
    const unbeaten = npcs.find((condition) => !this._beaten.get(condition));
    this._instance = unbeaten?.value0 ?? -1;
    this._copyText.node.active = npcs.length > 0;
    this._copyText.node.color = unbeaten ? NPC_UNMET : MET;
    this._gotoCopyBtn.active = unbeaten !== undefined;
    this._copyCheck.active = npcs.length > 0 && !unbeaten;
    placeLine(this._copyText, unbeaten ? 'button' : 'tick');
    const npc = unbeaten ?? npcs[0];
    if (npc) {
      void this._nameNpc(npc);
    }

    const unmet = this._unmetBuilding;
    const building = unmet ?? this._buildConditions[0];
    this._buildText.node.active = building !== undefined;
    this._buildText.node.color = unmet ? BUILD_UNMET : MET;
    this._gotoBuildBtn.active = unmet !== undefined;
    this._buildCheck.active = building !== undefined && !unmet;
    placeLine(this._buildText, unmet ? 'button' : 'tick');
    const apart = npcs.length > 0 && building ? APART : 0;
    for (const part of [this._copyText.node, this._gotoCopyBtn, this._copyCheck]) {
      part.y = apart;
    }
    for (const part of [this._buildText.node, this._gotoBuildBtn, this._buildCheck]) {
      part.y = -apart;
    }
    if (building) {
      const { value0, value1 } = building;
      const name = StaticData.instance.mainCityDialogConfig.getDialogById(value0)?.title ?? '';
      this._buildText.text = getText('maincity.info.3', name, value1);
    }
  }

  private async _nameNpc({ value0, value1 }: LevelConditionRow): Promise<void> {
    const row = StaticData.instance.campaign.getById(value0);
    if (!row) {
      return;
    }
    const map = await StaticData.instance.checkInstanceMap(`instance/${row.map.file}`);
    const name = map?.getObjectById(value1)?.name ?? '';
    if (this.isValid) {
      this._copyText.text = `${getText('allactivity.passMaps.text1')}${row.name}的${name}`;
    }
  }
}

/*
 * Joins the column of generals to the details of the chosen one. The column is built when the
 * account has all generals, either at start or on the load event, and the former choice is marked
 * again. A head reports itself when tapped, or when its picture arrives while it is marked; this
 * fills the details, sets up the arm tab and asks for the reinforced soldiers. Those are written
 * into the account's data, not onto the screen directly.
 */
import { Account } from '@/cache/account/Account';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { GeneralTypeEnum } from '@/core/enum/GeneralEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  addCopy,
  cloneNode,
  instantiate,
  Label,
  Node,
  prefabRef,
  ref,
  ScrollView,
  Sprite,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';
import { readPairs } from '../arm/readPairs';
import { ArmCurrentLogic } from './ArmCurrentLogic';
import { GeneralLogic, type PicturedGeneral } from './GeneralLogic';

/** Largest number of visible heads. */
const IN_VIEW = 8;
const WHITE = 0xffffff;
const GREEN = 0x00ff00;
const BLUE = 0x1b6bd0;
const { BOY_GENERAL, GIRL_GENERAL, SAR_VEK_GENERAL } = GeneralTypeEnum;
/**
 * Typed as plain numbers so that includes takes any row.type, not only these three.
 */
const WITHOUT_INSIGHT: readonly number[] = [BOY_GENERAL, GIRL_GENERAL, SAR_VEK_GENERAL];

/**
 * The older overview: all generals in a column, what the chosen one can do, and whom he leads. No button leads to the
 * screens of this folder any more; they stay because the guide's table can open any screen by its name.
 */
export class GeneralView extends UIView {
  _preAvatar = prefabRef();
  _btnTemplate = prefabRef();

  private _list = ref(ScrollView, 'general_list/list');
  private _scroll = ref(ScrollView, 'general_info/scroll');
  private _info = ref(Node, 'general_info/scroll/view/content/info');
  private _avatar = ref(Sprite, 'general_info/scroll/view/content/avatar_border/avatar');
  private _insight = ref(Node, 'general_info/scroll/view/content/avatar_border/dun_wu');
  private _row = ref(Node, 'general_info/row');
  private _armTab = ref(ArmCurrentLogic, 'current_arm');

  private _selected: GeneralLogic | null = null;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.GENERAL_LOAD_FINISHED, this._showAvatars);
    this.hear(Protocol.S_2_C_REINFORCED_SOLDIER_INFO, this._onReinforcedSolderNetworkCallback);
    this._insight.on('touch-end', this._openInsight, this);
  }

  override start(): void {
    super.start();
    // The load event may have gone out before this screen began to listen, so start looks at the
    // flag as well.
    if (Account.get().role.general.isLoadAllGeneral) {
      this._showAvatars();
    }
  }

  onGeneralAvatarClickCallback(avatar: GeneralLogic): void {
    this._selected = avatar;
    const { general, generalJson } = avatar;
    // A head whose picture is still loading is remembered as the choice but shows nothing yet; it
    // reports again once the picture is there.
    if (!general || !generalJson) {
      return;
    }
    this._showGeneralInfo(general, generalJson);
    const { id, battle_soldier_id, soldier_id_1, soldier_id_2 } = general;
    this._armTab.init(id, battle_soldier_id, soldier_id_1, soldier_id_2);
    Connection.get().send(Protocol.C_2_S_REINFORCED_SOLDIER_INFO, { general_id: id });
  }

  private _showAvatars(): void {
    this._list.content?.destroyChildren();
    const { allGenerals } = Account.get().role.general;
    const former = this._selected?.general?.id;
    // Compared by id, as the old heads are gone by now. With no former choice, or one no longer in
    // the list, the first general is taken; an empty list gives none.
    const chosen = allGenerals.find(({ id }) => id === former) ?? allGenerals[0];
    fillInTurns(this, allGenerals, IN_VIEW, (general) => {
      const avatar = addCopy(this._list.content, this._preAvatar, GeneralLogic);
      // Marked before init, so that the head finds itself selected when its picture comes and
      // reports by itself; no tap is needed to fill the details.
      avatar.setSelected(general === chosen);
      avatar.init(general, this);
    });
  }

  // The chosen general

  private _showGeneralInfo(general: GeneralData, row: PicturedGeneral): void {
    const { generalLinkCfg, skill, skillUpgrade, types } = StaticData.instance;
    this._avatar.spriteFrame = row.sp_icon;
    // The rows of the previous general go first. The template _row lies outside _info and survives
    // this.
    this._info.destroyChildren();
    const quality = types.getQualityColor(row.qualityType);
    const soldiers = Account.get().role.general.getGeneralCurrentSoldiers(general);
    this._addRow('186', getText('6176', general.name + general.level), quality);
    this._addRow('187', 0, quality);
    this._addRow('188', general.leader, GREEN);
    this._addRow('189', general.attack, GREEN);
    this._addRow('190', general.mental, GREEN);
    this._addRow('191', outOf(soldiers, general.max_soldiers));
    this._addRow('192', skill.getSkillById(general.skill_id)?.name ?? '', BLUE);
    this._addRow('193', general.skill_level);
    if (skillUpgrade.canUpLevel(general.skill_id)) {
      this._addButton('1410', () => this._openSkill(general));
    }
    if (generalLinkCfg.canJieYi(general.id)) {
      this._addButton('6275', () => UIManager.instance.open(ViewModule.SWORN_VIEW, general.id));
    }
    // Insight is offered only with a next row to reach, as its screen closes itself without one,
    // and not to the three listed types.
    this._insight.active = row.nextId > 0 && !WITHOUT_INSIGHT.includes(row.type);
    this._scroll.scrollToTop();
  }

  private _addRow(title: string, value: string | number, color = WHITE): void {
    const row = cloneNode(this._row);
    row.active = true;
    this._info.addChild(row);
    // A template without a title or value label throws here, as both are taken for granted.
    row.find('title')!.getComponent(Label)!.text = getText(title);
    const label = row.find('value')!.getComponent(Label)!;
    label.text = value;
    label.node.color = color;
  }

  private _addButton(title: string, onTap: () => void): void {
    const node = instantiate(this._btnTemplate);
    this._info.addChild(node);
    node.getComponentInChildren(Label)!.text = getText(title);
    node.on('click', onTap);
  }

  // Further screens

  private _openSkill({ id, skill_id, skill_level }: GeneralData): void {
    const skill = StaticData.instance.skill.getSkillById(skill_id);
    if (skill) {
      // The level is added to a new object, so that the shared table row stays free of it.
      UIManager.instance.open(ViewModule.SKILL_VIEW, id, { ...skill, skill_level });
    }
  }

  private _openInsight(): void {
    const id = this._selected?.general?.id;
    if (id) {
      UIManager.instance.open(ViewModule.INSIGHT_VIEW, id);
    }
  }

  private _onReinforcedSolderNetworkCallback({
    general_id,
    reinforced_soldiers,
  }: Answers['S_2_C_REINFORCED_SOLDIER_INFO']): void {
    const { general } = Account.get().role;
    // Stored under the id in the answer, so a late one for a general no longer chosen still lands
    // in the right place.
    general.amendGeneralData(general_id, readPairs(reinforced_soldiers), 'own_soldiers');
  }
}

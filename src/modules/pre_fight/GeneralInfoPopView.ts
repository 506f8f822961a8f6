/*
 * Fills a pop-up with one general: portrait, name, skill, soldiers and their rates. `init` stores
 * what to show and has to come before `start`, which draws it all and then listens for
 * GENERAL_UPDATE; that event reads the kind of soldiers anew and draws again. `_canChange` decides
 * both on the button and on whether the player's own record counts, so an enemy is drawn from the
 * static rows alone. The button merely sends a request, and the display follows with the event.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, RichText, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralData } from '@/static_data/GeneralData';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { INK, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

/** The texts that name the six rates follow one another from here. */
const FIRST_RATE_TEXT = 6007;
const NAME = 0xffffb0;

/**
 * Colours the name alone; the content is appended as it stands, so markup inside it still works.
 */
const describe = (name: string, content: string) => StringUtil.rich(`${name}: `, NAME) + content;

/** A general of the pre-fight board and the soldiers he leads; for one's own he can lead the other kind he knows. */
export class GeneralInfoPopView extends View {
  /**
   * Borders by a general's quality type; a type without one gives an empty path.
   */
  _qualityFrames: readonly string[] = [];
  /** Signs of the kinds of soldiers. */
  _armIcons: readonly string[] = [];

  private _qualityBorder = ref(Sprite, 'panel/quality_border');
  private _generalIcon = ref(Sprite, 'panel/general_icon');
  private _generalName = ref(Label, 'panel/general_name');
  private _skillDesc = ref(RichText, 'panel/skill_desc');
  private _soldierDesc = ref(RichText, 'panel/soldier_desc');
  private _bzIcon = ref(Sprite, 'panel/bz_icon');
  private _soldierIcon = ref(Sprite, 'panel/soldier_icon');
  private _rates = ref(Node, 'panel/rates');
  private _changeBtn = ref(Node, 'panel/change_btn');

  private _generalId = 0;
  /**
   * The kind on display, which `onChange` compares with the two that the general knows.
   */
  private _soldierId = -1;
  private _canChange = true;

  override init(generalId: number, soldierId = -1, canChange = true): void {
    this._generalId = generalId;
    this._soldierId = soldierId;
    this._canChange = canChange;
  }

  override start(): void {
    super.start();
    // Has to precede `_fill`, which switches the button off again for an elite force.
    this._changeBtn.active = this._canChange;
    this._fill();
    this.on(EventEnum.GENERAL_UPDATE, this._onGeneralUpdate);
  }

  /** Asks for the other kind of soldiers that the general knows. */
  onChange(): void {
    const general = this._own;
    if (!general) {
      return;
    }
    const { soldier_id_1, soldier_id_2 } = general;
    // With kinds 1 and 3, showing 1 asks for 3; showing 3, or neither of them, asks for 1.
    const soldier_id = this._soldierId === soldier_id_1 ? soldier_id_2 : soldier_id_1;
    const { _generalId: general_id } = this;
    const { C_2_S_GENARAL_SET_BATTLE_SOLDIER, S_2_C_UPDATE_GENARALINFO } = Protocol;
    // `_soldierId` stays as it is here, so another tap before the update asks for the same kind
    // again.
    ask(C_2_S_GENARAL_SET_BATTLE_SOLDIER, { general_id, soldier_id }, S_2_C_UPDATE_GENARALINFO);
  }

  private _onGeneralUpdate(): void {
    // The kind on display stays if there is no own record, as for an enemy, or if its `fighterId`
    // is 0.
    this._soldierId = this._own?.fighterId || this._soldierId;
    this._fill();
  }

  /** The player's record of the general; none for an enemy, even if the player has somebody of that name. */
  private get _own(): GeneralData | undefined {
    const { general } = Account.get().role;
    return this._canChange ? general.getGeneralById(this._generalId) : undefined;
  }

  // Display

  private _fill(): void {
    // Without a static row nothing is drawn, even if the player has a record.
    const row = StaticData.instance.general.getGeneralById(this._generalId);
    if (row) {
      this._showGeneral(row);
      this._showSoldier();
      this._showRates();
    }
  }

  private _showGeneral(row: GeneralRow): void {
    const own = this._own;
    // An own skill id of 0 also falls back to the row's; the level is 1 only where there is no own
    // record.
    const skillId = own?.skill_id || row.skillId;
    const { skill } = StaticData.instance;
    const desc = skill.getSkillDescById(skillId, own?.skill_level ?? 1);
    showAsyncImage(this._qualityBorder, this._qualityFrames[row.qualityType] ?? '');
    showAsyncImage(this._generalIcon, picturePath(row.icon));
    this._generalName.text = own?.name || row.name;
    this._generalName.node.color = QUALITY_INK[row.qualityType] ?? INK.cream;
    this._skillDesc.text = describe(skill.getSkillNameById(skillId), desc);
  }

  /** An elite force, which he cannot change here, takes the place of common soldiers. */
  private _showSoldier(): void {
    const { soldier, eliteForceJson } = StaticData.instance;
    const row = soldier.getSoldierById(this._soldierId);
    const commission = this._own?.military_id ?? 0;
    const force = eliteForceJson.eliteForceMap.get(commission);
    if (force) {
      this._changeBtn.active = false;
    }
    // The force gives only the name and text; the sign and the picture below still come from the
    // soldiers' row.
    const told = force ?? row;
    this._soldierDesc.text = told ? describe(told.name, told.Content[0]?.content ?? '') : '';

    // Types count from 1 and signs from 0, so type 1 takes the first sign. Without a row the index
    // is -1, which finds nothing and hides the sign.
    const arm = this._armIcons[(row?.type ?? 0) - 1];
    this._bzIcon.node.active = arm !== undefined;
    showAsyncImage(this._bzIcon, arm ?? '');
    const file = row?.file ?? '';
    const picture = commission > 0 ? `${file.toUpperCase()}_U` : file.toLowerCase();
    // A file `Ab` becomes `AB_U` under a commission and `ab` otherwise. An empty file stays an
    // empty path instead of the bare folder.
    showAsyncImage(this._soldierIcon, file && VexaPath.IMAGES_SOLDIER_ICON + picture);
  }

  /** Shows the rates, which are listed in pairs for attack and defence. */
  private _showRates(): void {
    const { soldier, types } = StaticData.instance;
    for (const [index, rate] of soldier.getSoldierFightAttrAry(this._soldierId).entries()) {
      // Even places hold attack and odd ones defence, each with its own scale of grades.
      const grade = index % 2 ? types.getRecoveryQuality(rate) : types.getAttackQuality(rate);
      const line = this._rates.find(`attr_item_${index}`);
      const value = line?.find('attr_txt')?.getComponent(Label);
      const quality = line?.find('quality_txt')?.getComponent(Label);
      if (value && quality) {
        // The rate at index 2 is named by text 6009; a rate of 0.8 is written as 0.80.
        value.text = `${getText(String(FIRST_RATE_TEXT + index))}  ${rate.toFixed(2)}`;
        quality.text = grade.name;
        quality.node.color = grade.color;
      }
    }
  }
}

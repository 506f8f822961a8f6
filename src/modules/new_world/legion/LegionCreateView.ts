/*
 * Collects name, emblem, declaration and entry limits for a new legion and sends them in one
 * request. The emblem and the limits live in one settings object, which the two dialogs opened
 * from here change through callbacks. Name and declaration stay in their edit boxes until the
 * player confirms. Checks run before the request, and success is announced outside the form.
 */
import { Account } from '@/cache/account/Account';
import { LegionEnterSetting } from '@/cache/new_world/LegionEnterSetting';
import { limits } from '@/config/settings';
import { announce } from '@/core/common/announce';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { LEGION_COST } from '@/core/enum/LegionEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, EditBox, Label, Picture, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { nameFault } from '@/utils/nameFault';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { LegionBanner } from './LegionBanner';
import type { EntryLimits } from './LegionSettingView';
import { legionIcon } from './legionIcon';

const BOX = 'container/infoBox';
/** Quality that colours the light behind the new banner. */
const LIGHT = 5;

/** Form that founds a legion; its banner shows the name as it is typed. */
export class LegionCreateView extends UIView {
  private _banner = ref(LegionBanner, `${BOX}/banner`);
  private _icon = ref(Picture, `${BOX}/banner/iconbg/sp_icon`);
  private _name = ref(EditBox, `${BOX}/eb_name`);
  private _declaration = ref(EditBox, `${BOX}/eb_declaration`);
  private _price = ref(Label, 'container/price');
  private _createBtn = ref(Button, 'container/btn_create');

  /**
   * The same object is kept for the life of the form, so reopening a dialog starts from the last
   * choice.
   */
  private readonly _setting = new LegionEnterSetting();

  override start(): void {
    super.start();
    // Founding or joining a legion by any way changes this status and makes the form pointless.
    this.on(EventEnum.NEW_WORLD_MY_LEGION_STAT_UPDATE, this.disposeSelf);
    this._price.text = LEGION_COST.CREATE_LEGION;
    this._chooseIcon(this._setting.flag);
    // Called once by hand, so banner and button match the name box before anything is typed.
    this.onName();
  }

  onName(): void {
    // A name of spaces alone counts as empty and leaves the button disabled.
    const name = this._name.text.trim();
    this._banner.show(Account.get().role.countryId, name);
    this._createBtn.interactable = name !== '';
  }

  onChangeIcon(): void {
    const { flag } = this._setting;
    UIManager.instance.open(ViewModule.NEW_WORLD_LEGION_CHANGE_ICON, this._chooseIcon, flag);
  }

  /**
   * Used for the first emblem as well as for the dialog's answer, so the stored flag and the
   * picture change together. The arrow form keeps `this` when the dialog calls it.
   */
  private readonly _chooseIcon = (flag: number): void => {
    this._setting.flag = flag;
    this._icon.path = legionIcon(flag);
  };

  onSetting(): void {
    // Copies the limits into the existing object, which leaves fields absent from them, such as
    // the flag, as they are.
    const keep = (limits: EntryLimits) => Object.assign(this._setting, limits);
    UIManager.instance.open(ViewModule.NEW_WORLD_LEGION_SETTING, true, keep, this._setting);
  }

  /**
   * Checks the name, then the words, then the gold, and reports only the first fault. Gold equal
   * to the price is enough.
   */
  onCreate(): void {
    const name = this._name.text.trim();
    const fault = nameFault(name);
    const words = this._declaration.text.trim();
    if (fault) {
      warn(fault);
    } else if (StaticData.instance.checkSensitiveWord(words).flag) {
      warn('char.error');
    } else if (Account.get().role.gold < LEGION_COST.CREATE_LEGION) {
      warn('legion.found.poor');
    } else {
      // An overlong declaration is cut to the limit and not rejected. The word check before it has
      // seen the whole text.
      this._create(name, StringUtil.subStringByLen(words, limits.MAX_LEGION_DECLARE_LEN));
    }
  }

  /**
   * Translates the settings into the field names of the protocol. Only result 0 counts as founded.
   */
  private _create(name: string, declare_content: string): void {
    const { levelLimit: level_limit, powerLimit: power_limit, autoApply, flag } = this._setting;
    ask(
      Protocol.C_2_S_NEWWORLD_CREATE_LEGION,
      { level_limit, power_limit, auto_apply: autoApply, flag, name, declare_content },
      Protocol.S_2_C_NEWWORLD_CREATE_LEGION,
      // The form has closed by then, since its player has a legion.
      { onAnswer: ({ result }) => result === 0 && tellFounded(name, flag) },
    );
  }
}

/**
 * Stands outside the class and gets name and flag as values, so it needs nothing from the closed
 * form.
 */
function tellFounded(name: string, flag: number): void {
  const title = getText('newWorld.legion.founded');
  const picture = `ui/scenes/legion/emblem/${flag}`;
  announce(ViewModule.WON_VIEW, { title, name, quality: LIGHT, picture });
}

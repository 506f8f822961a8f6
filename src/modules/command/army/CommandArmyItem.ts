/*
 * Draws one row of the list of forces and keeps its force, so that the list can find it again from
 * a tapped toggle. The look depends mainly on whether the player has the force: then the level is
 * shown, otherwise a lock and the way to win it.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { TRAIN_STATUS_TYPE } from '@/core/enum/CommandEnum';
import { ELITE_FORCE_SOLDIER_STATUS } from '@/core/enum/TypeEnum';
import { Label, Node, Picture, ref, Sprite, Toggle } from '@/engine';
import type { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { letterOfCountry, pictureOfCountry } from './countrySigns';

/** States of a force without a commander. */
const STATES = {
  [TRAIN_STATUS_TYPE.UNLOCK]: 'command.settling',
  [TRAIN_STATUS_TYPE.NONE]: '',
  [TRAIN_STATUS_TYPE.UPGRADE]: 'command.training',
} as const;

/** An elite force in the list: its level, or how it can be won. */
export class CommandArmyItem extends UIItem {
  private _backing = ref(Picture, 'backing');
  private _spIcon = ref(Sprite, 'spIcon');
  private _spCamp = ref(Label, 'spCamp/label');
  private _lbName = ref(Label, 'lbName');
  private _lbLvl = ref(Label, 'lbLvl');
  private _spUnlock = ref(Node, 'spUnlock');
  private _lbTip = ref(Label, 'lbTip');
  private _spStatus = ref(Label, 'spStatus');
  private _toggle = ref(Toggle, '');

  private _force: CommandSoldierData | null = null;

  get itemData(): CommandSoldierData | null {
    return this._force;
  }

  get toggle(): Toggle {
    return this._toggle;
  }

  initItem(force: CommandSoldierData): void {
    this._force = force;
    // Contrary to what the name suggests, a true lockStatus marks a force that the player already
    // has.
    const { campId, lockStatus: isOwn } = force;
    this._backing.path = pictureOfCountry('backing', campId);
    showAsyncImage(this._spIcon, force.soliderIcon);
    this._spCamp.text = letterOfCountry(campId);
    this._lbName.text = force.name;
    this._lbName.node.color = isOwn ? INK.cream : INK.dim;
    // The list calls initItem again on updates, so both cases write a value; otherwise the level
    // or hint from an earlier state would remain.
    this._lbLvl.text = isOwn ? `Lv.${force.level}` : '';
    this._spUnlock.active = !isOwn;
    this._lbTip.text = isOwn ? '' : wayToWin(force);
    this._spStatus.text = stateOf(force);
  }
}

function stateOf({ commandStatus, trainStatus }: CommandSoldierData): string {
  const isCommanded = commandStatus === ELITE_FORCE_SOLDIER_STATUS.COMMAND;
  // A commander takes precedence over training: a force that has one reads as commanded whatever
  // its trainStatus is.
  const state = isCommanded ? 'command.commanded' : STATES[trainStatus];
  // The empty entry for NONE is returned as it is, so getText is never asked for an empty key.
  return state && getText(state);
}

/** Text for the way to win a force; those of the player's own country join by themselves. */
function wayToWin({ campId, openLv }: CommandSoldierData): string {
  // With an openLv of 30, a force of the player's country gets command.tip4 filled in with 30; the
  // text for other countries carries no level.
  return campId === Account.get().role.countryId
    ? getText('command.tip4', openLv)
    : getText('command.tip3');
}

/*
 * Shows who works on a land, what it yields and which actions the player has there. An answer with
 * the owners is stored by the base class, which then calls refresh to redraw places, buttons and
 * harvest from it. Taking, attacking and plundering check their conditions on the client first and
 * then send a request. The land is not changed locally: the acknowledgements ask for the owners
 * again, and that answer brings the new state.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { EventEnum } from '@/core/enum/EventEnum';
import { COUNTRY_TYPE, SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { addCopy, Label, Node, prefabRef, ref, refs } from '@/engine';
import { ATTACK_SOUND } from '@/modules/campaign/prefight/fightRequests';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { DEFENDED, harvestOf, LAND_PLACES, LAST_JOINING, shareOfLand } from '@/rules/lands';
import { KitButton } from '@/theme';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { LandPanel } from './LandPanel';
import { LandWorker } from './LandWorker';
import { NewWorldLandOwnerItem } from './NewWorldLandOwnerItem';

/** Panel of a great land: its owner and followers, its harvest, and the player's actions. */
export class NewWorldLandInfoView extends LandPanel {
  _ownerPfb = prefabRef();
  /** Workers in the fields, by place. */
  _workers = refs(LandWorker);

  private _ownerLayout = ref(Node, 'mid_parent/owner_layout');
  private _silverProfit = ref(Label, 'profit/silver');
  private _foodProfit = ref(Label, 'profit/food');
  private _plunderedTimes = ref(Label, 'plundered_times');
  private _occupyNode = ref(Node, 'buttons/occupy');
  private _occupyTimes = ref(Label, 'buttons/occupy/left_times');
  private _plunderNode = ref(Node, 'buttons/plunder');
  private _plunderTimes = ref(Label, 'buttons/plunder/left_times');
  private _tips = ref(Label, 'tips');

  /**
   * Runs parallel to _workers: the item at index 0 has pos 1 and belongs to the worker at index 0.
   */
  private _owners: NewWorldLandOwnerItem[] = [];

  protected override _regist(): void {
    super._regist();
    this.hear(Protocol.S_2_C_NEWWORLD_OCCUPY_MINE, this.occupyAck);
    this.hear(Protocol.S_2_C_NEWWORLD_FORCE_OCCUPY_MINE, this.forceOccupyAck);
    this.hear(Protocol.S_2_C_NEWWORLD_PLUNDER_MINE, this.plunderAck);
    this.on(EventEnum.NEW_WORLD_RES_LAND_OCCUPY_CLICK, this.onOccupy);
    // Redraws from the stored answer without a new request; refresh returns early if there is none
    // yet.
    this.on(EventEnum.NEW_WORLD_RES_LAND_OCCUPY_UPDATE, this.refresh);
  }

  protected override _initUI(): void {
    // The frame and title come first from the base class; the place items are then made once and
    // reused by each refresh.
    super._initUI();
    this._owners = this._workers.flatMap((_worker, index) => {
      const owner = addCopy(this._ownerLayout, this._ownerPfb, NewWorldLandOwnerItem);
      owner.pos = index + 1;
      return owner ?? [];
    });
  }

  // Owner and followers

  private get _isFree(): boolean {
    // False while no answer is stored, so a land still loading does not count as free.
    return this._data?.country_id === COUNTRY_TYPE.NEUTRAL;
  }

  private get _isFriendly(): boolean {
    return this._data?.country_id === Account.get().role.countryId;
  }

  /** Whether the player works here. */
  private _isOccupied(): boolean {
    // Compares page and number together, as a number alone does not identify a land.
    const { index, ident } = this._address;
    return Account.get().role.newWorld.lands.isOwn(index, ident);
  }

  refresh(): void {
    // Raising the panel for another land sets the data to null, so nothing is drawn until that
    // land's answer arrives.
    if (!this._data) {
      return;
    }
    this._plunderedTimes.text = this._data.plunder_res_num;
    // Sets the remaining time at once instead of waiting for the next tick of the base class.
    this._profitTimeTick();
    for (const owner of this._owners) {
      this._showPlace(owner, this._data);
    }
    this._showButtons();
    this._showProfit();
  }

  private _showPlace(owner: NewWorldLandOwnerItem, data: NonNullable<typeof this._data>): void {
    // Looks for the place number, not the index in the list: with holders on places 1 and 3, place
    // 2 stays free.
    const holder = data.occupier_ary.find(({ res_pos }) => res_pos === owner.pos);
    // On a neutral land the entries are ignored and each place is shown as free.
    const isHeld = !this._isFree && holder !== undefined;
    this._workers[owner.pos - 1].show(isHeld);
    if (isHeld) {
      owner.refreshOccupire(holder, data.country_id);
    } else if (this._isFriendly && !this._isOccupied()) {
      // Only a player of the owning country who does not work here yet is offered the free place;
      // for others it is locked.
      owner.occupy();
    } else {
      owner.lock();
    }
  }

  private _showButtons(): void {
    const { occupy_num = 0, plunder_num = 0 } = Account.get().role.newWorld.personalRes ?? {};
    // A neutral land offers only a gold occupy button, a foreign one a red occupy button and
    // plundering, and one of the player's own country just the tip.
    this._occupyNode.active = !this._isFriendly;
    this._occupyNode.getComponent(KitButton)!.colour = this._isFree ? 'gold' : 'red';
    this._plunderNode.active = !this._isFriendly && !this._isFree;
    this._tips.node.active = this._isFriendly;
    this._tips.text = this._isOccupied()
      ? getText('newWorld.land.own')
      : getText(this._data?.occupier_ary.length === LAND_PLACES ? 'newWorld.land.full' : '19007');
    this._occupyTimes.text = getText('newWorld.redland.leftTimes') + occupy_num;
    this._plunderTimes.text = getText('newWorld.redland.leftTimes') + plunder_num;
  }

  // Harvest

  private _showProfit(): void {
    const { level } = Account.get().role;
    // The land's type, the player's level and his share decide the amounts, so a refresh after
    // joining can change them.
    const { silver, food } = harvestOf(this._land.type, level, this._calProfitRate());
    // Written in full, so that the player can check the calculation.
    this._silverProfit.text = silver;
    this._foodProfit.text = food;
  }

  /** Player's share of the harvest, or the one that he would get as the next follower. */
  private _calProfitRate(): number {
    const workers = this._data?.occupier_ary.length ?? 0;
    // A foreign or empty land is calculated with the full share, as if the player held it alone.
    if (!this._isFriendly || workers === 0) {
      return 1;
    }
    if (this._isOccupied()) {
      // Place 1 is the owner's; the other places are followers.
      const isOwner = Account.get().role.newWorld.personalRes?.res_pos === 1;
      return shareOfLand(isOwner, workers);
    }
    // Counts the player in: with 3 workers there, the share is that of a follower among 4.
    return shareOfLand(false, workers + 1);
  }

  // Taking it

  /** Takes the land or follows its owner; the free places call this as well. */
  onOccupy(): void {
    // Plays on each tap, even one that is refused below; nothing waits for the sound.
    void AudioMgr.instance.playSfx(ATTACK_SOUND);
    // _canTake shows its own warning, so a refusal needs no further message here.
    if (!this._data || !this._canTake()) {
      return;
    }
    if (this._isFree || this._isFriendly) {
      // With nobody there the player joins as owner, otherwise as follower.
      this._join(this._data.count === 0);
    } else {
      this._driveAway();
    }
  }

  private _join(isOwner: boolean): void {
    // Refuses to join shortly before the harvest. A land without workers has a time below 0 and
    // passes, as does exactly LAST_JOINING.
    if (this._timeLeft > 0 && this._timeLeft < LAST_JOINING) {
      warn('newWorld.redland.occupyFollowTimeError');
      return;
    }
    // The flag is 1 for an owner and 0 for a follower; occupyAck reads the same field from the
    // answer.
    const request = { ...this._address, occupy: Number(isOwner) };
    ask(Protocol.C_2_S_NEWWORLD_OCCUPY_MINE, request, Protocol.S_2_C_NEWWORLD_OCCUPY_MINE, {
      locks: this._deeds,
    });
  }

  private _driveAway(): void {
    const rest = Account.get().role.newWorld.resAttackTime - KeepAlive.instance.serverUTCTime;
    // The defended period is checked before the player's own cooldown, so its warning wins when
    // both apply. Exactly DEFENDED seconds left no longer protects the land.
    if (this._timeLeft > DEFENDED) {
      warn('newWorld.redland.occupyTimeError');
    } else if (rest > 0) {
      const time = DateTimeUtil.downTime(rest, SHOW_DOWN_TIME_TYPE.CHINESE, false);
      inform('newWorld.redland.forceOccupyInCooldown', time);
    } else {
      MessageBox.Show(getText('newWorld.redland.forceOccupy'), '', () => this._attack());
    }
  }

  private _attack(): void {
    // The confirmation may come after the panel has been closed.
    if (this.isValid) {
      const { C_2_S_NEWWORLD_FORCE_OCCUPY_MINE, S_2_C_NEWWORLD_FORCE_OCCUPY_MINE } = Protocol;
      ask(C_2_S_NEWWORLD_FORCE_OCCUPY_MINE, this._address, S_2_C_NEWWORLD_FORCE_OCCUPY_MINE, {
        locks: this._deeds,
      });
    }
  }

  /** Buttons that exclude one another while a request is open. */
  private get _deeds(): readonly Node[] {
    // The layout stands for the free places in it, which start the same request as the occupy
    // button.
    return [this._ownerLayout, this._occupyNode, this._plunderNode];
  }

  occupyAck(answer: Answers['S_2_C_NEWWORLD_OCCUPY_MINE']): void {
    if (answer.result !== 0) {
      warn('newWorld.redland.error.occupy');
      return;
    }
    // An occupy of 0 gives the key newWorld.redland.occupyFollowSuccess, another value
    // newWorld.redland.occupySuccess.
    inform(`newWorld.redland.occupy${answer.occupy === 0 ? 'Follow' : ''}Success`);
    this._askAfter(answer);
    this._highlightOwnPlace();
  }

  /** Handles the end of an attack; the report shows the fight. */
  forceOccupyAck(answer: Answers['S_2_C_NEWWORLD_FORCE_OCCUPY_MINE']): void {
    this._askAfter(answer);
    // The highlight is handed to the battle data to run later, so _highlightOwnPlace has to check
    // that the panel still exists.
    Account.get().role.battle.tellAfter(() => this._highlightOwnPlace());
  }

  /** Highlights the player's new place. */
  private _highlightOwnPlace(): void {
    const { res_pos = 0 } = Account.get().role.newWorld.personalRes ?? {};
    // Without a place res_pos is 0, the index becomes -1 and nothing is found, so nothing shines.
    const place = this._owners[res_pos - 1];
    // The place number may belong to another land, hence the check that the player works on this
    // one.
    if (this.isValid && place && this._isOccupied()) {
      shine(place.node, '35-Settle');
    }
  }

  private _askAfter(answer: { index: number; ident: number }): void {
    // The panel may have been raised for another land since the request; an answer for the former
    // one is dropped.
    if (this._isMeant(answer)) {
      this._askForOwners();
    }
  }

  // Plundering

  onPlunder(): void {
    const { personalRes } = Account.get().role.newWorld;
    // The protection comes from the land item's state, not from the owners' answer. It is a point
    // in server time: with 1000 stored and 940 now, plundering is refused for 60 more seconds.
    const protection = this._land.data?.protect_time ?? 0;
    if ((personalRes?.plunder_num ?? 0) <= 0) {
      warn('newWorld.redland.timesOut');
    } else if (protection > KeepAlive.instance.serverUTCTime) {
      warn('newWorld.redland.alreadyPlunder');
    } else {
      const { C_2_S_NEWWORLD_PLUNDER_MINE, S_2_C_NEWWORLD_PLUNDER_MINE } = Protocol;
      ask(C_2_S_NEWWORLD_PLUNDER_MINE, this._address, S_2_C_NEWWORLD_PLUNDER_MINE, {
        locks: this._deeds,
      });
    }
  }

  /**
   * Uses nothing from the answer and asks for whichever land is shown now.
   */
  plunderAck(): void {
    this._askForOwners();
  }
}

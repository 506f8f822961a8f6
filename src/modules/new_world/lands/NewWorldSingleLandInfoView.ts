/*
 * Fills the panel of a small land from three sources: the owner record in _data, the valley's
 * record in _land.data and the end of the player's own work kept by his account. The first may be
 * missing until the server answers, and may list nobody while the player himself works here, so
 * refresh weighs all three. It runs at the start, on the number of free lands and on changes of
 * the player's occupations. Taking a land goes through onOccupy, and occupyAck handles the answer.
 */
import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { ask } from '@/core/common/ask';
import { EventEnum } from '@/core/enum/EventEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { Label, Node, ref } from '@/engine';
import { ATTACK_SOUND } from '@/modules/campaign/prefight/fightRequests';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { harvestOfSmallLand } from '@/rules/lands';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { LandPanel } from './LandPanel';
import { LandWorker } from './LandWorker';
import { NewWorldLandOwnerItem } from './NewWorldLandOwnerItem';

/** Panel of a small land, which has one worker and cannot be plundered. */
export class NewWorldSingleLandInfoView extends LandPanel {
  private _worker = ref(LandWorker, 'field/view/workers/1');
  private _owner = ref(NewWorldLandOwnerItem, 'owner/new_world_land_owner_item');
  private _silver = ref(Label, 'res_2/num');
  private _food = ref(Label, 'res_3/num');
  private _occupyNum = ref(Label, 'occupy_num');
  private _occupyNode = ref(Node, 'occupy');
  private _leftTimes = ref(Label, 'occupy/left_times');

  /** Number of free small lands. */
  private _free = 0;

  override start(): void {
    super.start();
    this.refresh();
    this.watch(Protocol.C_2_S_NEWWORLD_SINGLE_MINE_INFO);
  }

  protected override _regist(): void {
    super._regist();
    this.hear(Protocol.S_2_C_NEWWORLD_SINGLE_MINE_INFO, ({ total_num }) => {
      this._free = total_num;
      this.refresh();
    });
    this.hear(Protocol.S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE, this.occupyAck);
    this.on(EventEnum.NEW_WORLD_RES_LAND_OCCUPY_UPDATE, this.refresh);
  }

  protected override get _endTime(): number {
    // The player's own end comes first and is skipped when 0. After it "??" is used, so an end of
    // 0 in the owner record counts and is not replaced by the valley's older value.
    return this._ownEnd || (this._data?.end_time ?? this._land.data?.end_time ?? 0);
  }

  /** End of the player's work, if the land has no other worker; otherwise 0. */
  private get _ownEnd(): number {
    const { smallLandEnd } = Account.get().role.newWorld.lands;
    const isRunning = smallLandEnd > KeepAlive.instance.serverUTCTime;
    // A missing owner record counts as no other worker, so the player's own time shows before the
    // answer arrives.
    return isRunning && !this._data?.occupier_ary.length ? smallLandEnd : 0;
  }

  refresh(): void {
    const { _data: data } = this;
    const { role } = Account.get();
    const { silver, food } = harvestOfSmallLand(role.level);
    const holder = data?.occupier_ary[0];
    // Without a record of the land, the valley says whether it is free.
    const isFree = !this._ownEnd && (data ? !holder : this._land.data?.occupier_num === 0);
    this._silver.text = silver;
    this._food.text = food;
    this._occupyNum.text = getText('newWorld.land.single.left', this._free);
    this._leftTimes.text =
      getText('newWorld.redland.leftTimes') + (role.newWorld.personalRes?.occupy_num ?? 0);
    this._occupyNode.active = isFree;
    this._occupyNum.node.active = isFree;
    // While the player works here unlisted, the land is neither free nor has a holder, and the row
    // is hidden.
    this._owner.node.active = isFree || holder !== undefined;
    this._profitTimeTick();
    this._worker.show(!isFree);
    if (data && holder) {
      this._owner.refreshOccupire(holder, data.country_id);
    } else {
      this._owner.lock();
    }
  }

  onOccupy(): void {
    void AudioMgr.instance.playSfx(ATTACK_SOUND);
    if (this._canTake()) {
      const { C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE } = Protocol;
      ask(C_2_S_NEWWORLD_OCCUPY_SINGLE_MINE, {}, S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE);
    }
  }

  /** Shows the time of the new land; a refused player has none. */
  occupyAck({ end_time, total_num }: Answers['S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE']): void {
    // The outcome is read from the time alone: an end one hour ahead is a success, an end of 0 a
    // refusal.
    if (end_time > KeepAlive.instance.serverUTCTime) {
      inform('newWorld.redland.occupySuccess');
    } else {
      warn('newWorld.redland.error.occupy');
    }
    // The number of free lands is taken over in both cases, as it may have changed either way.
    this._free = total_num;
    this._askForOwners();
  }
}

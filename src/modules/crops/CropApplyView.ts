/*
 * Lists the applicants of a corps and lets officers with the right to do so accept or refuse the
 * selected one. The server first names the ids, from which _entries is built; _askFor requests
 * details, and the answer is written into the same records. Later news of joining, decisions and
 * withdrawals changes _entries as well, and these paths end in _reflashList. _updateState derives
 * the buttons, the gate and the height of the list from the player's rights, the setting for
 * automatic joining and the selection.
 */
import { Account } from '@/cache/account/Account';
import { CropApplyMemberInfo } from '@/cache/crops/CropApplyMemberInfo';
import { ask, warnIfRefused } from '@/core/common/ask';
import { onPage } from '@/core/common/onPage';
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { CropsRightEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Node, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { warn } from '@/utils/warn';
import { saveAutoJoin } from './autoJoin';
import { CropDetailView } from './CropDetailView';
import { CropGate } from './CropGate';
import { CropsPage } from './CropsPage';
import { takeDetails } from './takeDetails';

const CONTENT = 'centerPanel/content';
/** Upper edge of the list, and its number of visible rows with and without the buttons below. */
const TOP = onPage(0, 345.5).y;
const [FEWER, MORE] = [5, 6];

const GONE = Protocol.S_2_C_APPLY_EXIT_CROPS;
/**
 * Options of a decision on an applicant. A full corps answers with its number of members; another
 * officer may have decided first.
 */
const decisionOn = (id: number, buttons: readonly Button[]) => ({
  locks: buttons.map(({ node }) => node),
  refusal: Protocol.S_2_C_LOAD_CROPS_INFO_PER_PAGE,
  onRefusal: warnIfRefused('crops.refused'),
  // The answer can be the decision itself or the news that somebody has withdrawn. A member_id
  // equal to the id asked about means that this applicant is gone, which the player is told
  // instead of seeing a row vanish without a word.
  onAnswer: (answer: object) => {
    if ('member_id' in answer && answer.member_id === id) {
      warn('dialog.cg.apply.gone');
    }
  },
});

/** Applicants of the player's corps, with buttons for officers who may decide. */
export class CropApplyView extends CropsPage<CropApplyMemberInfo> {
  protected readonly _menuId = MOUDLE_TYPE.MOUDLE_CROP_APPLY;
  protected readonly _list = ref(ReuseScrollCtl, `${CONTENT}/scrollLimited`);

  private _detailPanel = ref(CropDetailView, 'centerPanel/crop_detail_ui');
  private _gate = ref(CropGate, `${CONTENT}/gate`);
  private _nobody = ref(Node, `${CONTENT}/nobody`);
  private _autoNode = ref(Node, `${CONTENT}/bottomBar/autoNode`);
  private _autoBtn = ref(Node, `${CONTENT}/bottomBar/autoNode/auto_btn`);
  private _autoOffBtn = ref(Node, `${CONTENT}/bottomBar/autoNode/auto_off_btn`);
  private _acceptBtn = ref(Button, `${CONTENT}/bottomBar/accept_btn`);
  private _refuseBtn = ref(Button, `${CONTENT}/bottomBar/refuse_btn`);

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_ALL_CROPS_APPLY_MEMBER_ID, this._onLoadAllCropsApply);
    this.hear(Protocol.S_2_C_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE, this._onLoadApplyMemberInfo);
    this.hear(Protocol.S_2_C_APPLY_JOIN_CROPS, this._onApplyJoinCrops);
    this.hear(Protocol.S_2_C_CONFIRM_APPLY, this._onConfirmApply);
    this.hear(Protocol.S_2_C_REFUSE_APPLY, ({ acc_id }) => this._removeFromeApply(acc_id));
    this.hear(Protocol.S_2_C_APPLY_EXIT_CROPS, this._onApplyExitCrops);
    this.on(EventEnum.CROPS_AUTO_JOIN_UPDATE, this._updateState);
    this.on(EventEnum.CROPS_PERSON_INFO_UPDATE, this._updateState);
    this.on(EventEnum.SELF_CROPS_INFO_UPDATE, this._updateInfoPanel);
  }

  override onTabShown(): void {
    // Shows the rights and the setting known so far, without waiting for the answers to the
    // requests below.
    this._updateState();
    if (mayDecide()) {
      // An empty text asks for the present setting.
      this.watch(Protocol.C_2_S_CROPS_AUTO_JION_SETTING, { setting_str: '' });
    }
    this.watch(Protocol.C_2_S_LOAD_CROPS_APPLY_MEMBER_ID, {});
    this._detailPanel.showOwn();
  }

  private _updateInfoPanel(): void {
    this._detailPanel.updateData(corps().selfCropsInfo);
  }

  // The applicants

  private _onLoadAllCropsApply(answer: Answers['S_2_C_LOAD_ALL_CROPS_APPLY_MEMBER_ID']): void {
    // The new records hold just an id until their details arrive. They replace the earlier ones,
    // details included.
    this._entries = answer.apply_member_id.map((id) => new CropApplyMemberInfo(id));
    this._reflashList();
  }

  protected _askFor(apply_list: number[]): void {
    // An empty request would bring nothing, so none is sent.
    if (apply_list.length > 0) {
      Connection.get().send(Protocol.C_2_S_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE, { apply_list });
    }
  }

  private _onLoadApplyMemberInfo(
    page: Answers['S_2_C_LOAD_CROPS_APPLY_MEMBER_INFO_PER_PAGE'],
  ): void {
    for (const details of page.crops_apply_list) {
      // An applicant may have left between request and answer; details without an entry are
      // skipped.
      const applicant = this._find(details.acc_id);
      if (applicant) {
        // Filling the existing object keeps references to it valid, such as a selection.
        takeDetails(applicant, details);
      }
    }
    this._reflashList();
  }

  /** Adds a new applicant at the end, once. */
  private _onApplyJoinCrops(details: Answers['S_2_C_APPLY_JOIN_CROPS']): void {
    // If the applicant is already listed, the details are renewed in place and no second row
    // appears.
    const known = this._find(details.acc_id);
    const applicant = known ?? new CropApplyMemberInfo(details.acc_id);
    takeDetails(applicant, details);
    // The news can come before the list of ids, in which case this applicant begins the list.
    this._entries ??= [];
    if (!known) {
      this._entries.push(applicant);
    }
    this._reflashList();
  }

  private _onConfirmApply({ acc_id }: Answers['S_2_C_CONFIRM_APPLY']): void {
    // The gate is told first, while the applicant is still among the entries.
    this._gate.letIn(acc_id);
    this._removeFromeApply(acc_id);
  }

  private _onApplyExitCrops({ result, member_id }: Answers['S_2_C_APPLY_EXIT_CROPS']): void {
    // Any other result leaves the applicant in the list.
    if (result === 0) {
      this._removeFromeApply(member_id);
    }
  }

  private _removeFromeApply(id: number): void {
    // For an id that is not listed nothing changes, so the list is not drawn again.
    if (this._find(id)) {
      this._entries = this._entries?.filter(({ acc_id }) => acc_id !== id) ?? null;
      this._reflashList();
    }
  }

  // Rights of the player

  protected _updateState(): void {
    const { isOpen } = corps().autoJoinSetting;
    const isAllowed = mayDecide();
    this._acceptBtn.node.active = isAllowed;
    this._refuseBtn.node.active = isAllowed;
    // Officers see both buttons at all times, but can press them only with an applicant selected.
    this._acceptBtn.interactable = this._selected !== null;
    this._refuseBtn.interactable = this._selected !== null;
    this._autoNode.active = isAllowed;
    // One of the two buttons is active at a time, depending on whether automatic joining is on.
    // Without the right to decide, their parent hides both.
    this._autoBtn.active = !isOpen;
    this._autoOffBtn.active = isOpen;
    this._gate.isOpen = isOpen;
    this._gate.showQueue(this._shown, this._selected);
    // Before the ids have arrived _entries is null and the comparison fails, so the notice appears
    // for a list known to be empty and not during loading.
    this._nobody.active = this._entries?.length === 0;
    const { node } = this._list;
    // Players without the buttons get the room for a sixth row. With a step of 60 the list is 300
    // or 360 high.
    const height = this._step * (isAllowed ? FEWER : MORE);
    node.setSize(node.width, height);
    // The node is placed by its middle, so half the height below TOP keeps the upper edge fixed:
    // 150 or 180 in that example.
    node.y = TOP - height / 2;
  }

  private get _buttons(): readonly Button[] {
    return [this._acceptBtn, this._refuseBtn];
  }

  /** Accepting and refusing both end as well when the applicant is gone. */
  onAccept(): void {
    if (this._selected) {
      // The id is taken now, because the selection may have changed by the time the answer comes.
      const { acc_id } = this._selected;
      const answers = [Protocol.S_2_C_CONFIRM_APPLY, GONE] as const;
      ask(Protocol.C_2_S_CONFIRM_APPLY, { acc_id }, answers, decisionOn(acc_id, this._buttons));
    }
  }

  onRefuse(): void {
    if (this._selected) {
      const { acc_id } = this._selected;
      // The applicant's withdrawal ends the waiting too, since no refusal would follow it.
      const answers = [Protocol.S_2_C_REFUSE_APPLY, GONE] as const;
      ask(Protocol.C_2_S_REFUSE_APPLY, { acc_id }, answers, decisionOn(acc_id, this._buttons));
    }
  }

  onAuto(): void {
    UIManager.instance.open(ViewModule.CROPS_AUTO_JOIN_VIEW);
  }

  onAutoOff(): void {
    saveAutoJoin(-1, -1);
  }
}

/**
 * Functions instead of values, so that each use reads the present account and rights. They may
 * stand below the class because its methods run after the whole module has been loaded.
 */
const corps = () => Account.get().role.crops;
const mayDecide = () => corps().mayDo(CropsRightEnum.RIGHT_CONTROL_APPLY);

/*
 * Lists the members of the player's corps and offers the changes of post that his own post allows.
 * Showing the tab requests the member ids; the answer creates bare records, whose details are then
 * requested in pages and filled in. The player's own record is also kept in the cache, where it
 * feeds a separate row and decides on the buttons. News of a dismissal, promotion or transfer
 * changes the local records first, for an immediate display, and then requests the list again.
 */
import { Account } from '@/cache/account/Account';
import { CropMemberInfo } from '@/cache/crops/CropMemberInfo';
import { ask, warnIfRefused } from '@/core/common/ask';
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { shine } from '@/core/common/shine';
import { CropsPositionEnum, CropsRightEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { Label, Node, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { LOWEST_HEIR } from '@/rules/corps';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { CropDetailView } from './CropDetailView';
import { CropInfoItem } from './CropInfoItem';
import { CropsPage } from './CropsPage';
import { takeDetails } from './takeDetails';

const CONTENT = 'centerPanel/content';
/** The server answers a refused request with the member list. */
const REFUSAL = {
  refusal: Protocol.S_2_C_LOAD_ALL_CROPS_MEMBER_ID,
  onRefusal: warnIfRefused('crops.refused'),
} as const;

/** Members of the player's corps, with buttons to change their posts. */
export class CropInfoView extends CropsPage<CropMemberInfo> {
  protected readonly _menuId = MOUDLE_TYPE.MOUDLE_CROP_INFO;
  protected readonly _list = ref(ReuseScrollCtl, `${CONTENT}/scrollLimited`);

  private _detailPanel = ref(CropDetailView, 'centerPanel/crop_detail_ui');
  private _myItem = ref(CropInfoItem, `${CONTENT}/myLegion/content/crop_member_item`);
  private _kickBtn = ref(Node, `${CONTENT}/bottomBar/kick_btn`);
  private _passBtn = ref(Node, `${CONTENT}/bottomBar/pass_leader_btn`);
  private _upBtn = ref(Node, `${CONTENT}/bottomBar/position_up_btn`);
  private _need = ref(Node, `${CONTENT}/bottomBar/need_con_rank_node`);
  private _needRank = ref(Label, `${CONTENT}/bottomBar/need_con_rank_node/need_con_rank_lb`);

  override onLoad(): void {
    super.onLoad();
    this._myItem.markOwn();
    // Hidden until `_showOwn` has a record to fill it with.
    this._myItem.node.active = false;
    this.hear(Protocol.S_2_C_LOAD_ALL_CROPS_MEMBER_ID, this._onLoadAllCropsMemberId);
    this.hear(Protocol.S_2_C_LOAD_CROPS_MEMBER_INFO_PER_PAGE, this._onLoadCropsMemberInfoPage);
    this.hear(Protocol.S_2_C_FIRE_MEMBER, this._onFireMember);
    this.hear(Protocol.S_2_C_ADVANCE_POSITION, this._onAdvancePosition);
    this.hear(Protocol.S_2_C_TRANSFER_CROPS_POSITION, this._onTransferCropsPosition);
    this.on(EventEnum.SELF_CROPS_INFO_UPDATE, this._updateInfoPanel);
    this.on(EventEnum.CROPS_PERSON_INFO_UPDATE, this._onOwnPost);
    this._updateState();
  }

  override onTabShown(): void {
    this._reqMembers();
    this._detailPanel.showOwn();
  }

  private _updateInfoPanel(): void {
    this._detailPanel.updateData(corps().selfCropsInfo);
  }

  // The members

  private _reqMembers(): void {
    this.watch(Protocol.C_2_S_LOAD_CROPS_MEMBER_ID, {});
  }

  /**
   * Updates the player's own record, which decides on his buttons, even while its row is out of
   * view.
   */
  private _onLoadAllCropsMemberId(answer: Answers['S_2_C_LOAD_ALL_CROPS_MEMBER_ID']): void {
    // Replaces the old records with bare ones that know their id, so details have to be requested
    // again after each list.
    this._entries = answer.crops_member_id.map((id) => new CropMemberInfo(id));
    this._reqPageInfo();
    const { accId } = Account.get().role;
    // Compared with false on purpose: a player missing from the list gives undefined, and a plain
    // negation would go on to request index -1.
    if (this._find(accId)?.isStartLoad === false) {
      this._reqPageInfo(answer.crops_member_id.indexOf(accId));
    }
  }

  /**
   * An empty list sends nothing.
   */
  protected _askFor(crops_member_id_list: number[]): void {
    if (crops_member_id_list.length > 0) {
      Connection.get().send(Protocol.C_2_S_LOAD_CROPS_MEMBER_INFO_PER_PAGE, {
        crops_member_id_list,
      });
    }
  }

  private _onLoadCropsMemberInfoPage(page: Answers['S_2_C_LOAD_CROPS_MEMBER_INFO_PER_PAGE']): void {
    for (const details of page.crops_member_info_list) {
      // Details may arrive for somebody who has left the list since the request; they are dropped.
      const member = this._find(details.acc_id);
      if (member) {
        takeDetails(member, details);
        if (member.acc_id === Account.get().role.accId) {
          // From here on the cached record and the list entry are the same object, until another
          // list replaces the entries.
          corps().selfCropsMemberInfo = member;
          this._showOwn();
        }
      }
    }
    // Once for the whole page, not for each member.
    this._reflashList();
  }

  private _showOwn(): void {
    const { selfCropsMemberInfo: own } = corps();
    if (own) {
      this._myItem.node.active = true;
      // Gets the same selection callback as the list, so the player can be selected from this row
      // too.
      this._myItem.initData(own, this._selItemCallBack);
      this._myItem.showSel(false);
    }
  }

  // Rights of the player

  protected _updateState(): void {
    const { selfCropsMemberInfo: own } = corps();
    const { _selected: member } = this;
    // Hidden first, so that the early returns below leave no button from the previous selection.
    for (const node of [this._kickBtn, this._passBtn, this._upBtn, this._need]) {
      node.active = false;
    }
    if (!own || !member?.isLoaded) {
      return;
    }
    const { types } = StaticData.instance;
    const mayDo = (right: CropsRightEnum) => types.isLegionRight(own.position_id, right);
    // The player's own row offers promotion and nothing else, whatever his rights.
    if (member.acc_id === own.acc_id) {
      this._offerPost(own);
      return;
    }
    // Lower ids are higher posts. With the right to dismiss, post 2 can remove post 3, but neither
    // another 2 nor a 1.
    this._kickBtn.active =
      mayDo(CropsRightEnum.RIGHT_KICK_LEGION_MEMBER) && own.position_id < member.position_id;
    this._passBtn.active =
      mayDo(CropsRightEnum.RIGHT_TRANSFER_LEADER) && member.rank <= LOWEST_HEIR;
  }

  /**
   * Shows the buttons that change the selected member's post. Leadership cannot be gained by
   * promotion.
   */
  private _offerPost({ position_id, rank }: CropMemberInfo): void {
    // One step up is one id down: 4 leads to 3, and 0 stays 0.
    const next = Math.max(0, position_id - 1);
    const needed = StaticData.instance.types.getPositionTypeById(next)?.lowRank ?? 0;
    // A rank of 0 does not qualify. If the next post has a `lowRank` of 10, rank 8 is ready and
    // rank 11 is not. A post without a row needs 0, which no rank can meet.
    const isReady = rank > 0 && rank <= needed && next !== CropsPositionEnum.LEADER;
    this._upBtn.active = isReady;
    this._need.active = isReady;
    this._needRank.text = needed;
  }

  onKick(): void {
    // The member is taken before the question is asked, so the confirmation concerns the person
    // named in it even if the selection changes meanwhile.
    const { _selected: member } = this;
    if (member) {
      MessageBox.Show(getText('dialog.cg.kick.ask', member.name), '', () =>
        ask(
          Protocol.C_2_S_FIRE_MEMBER,
          { member_id: member.acc_id },
          Protocol.S_2_C_FIRE_MEMBER,
          REFUSAL,
        ),
      );
    }
  }

  _onTransferBtn(): void {
    const { _selected: member } = this;
    if (!member) {
      console.log('nobody is selected to lead the corps');
      return;
    }
    // The id sent belongs to the member named in the question, as in `onKick`.
    MessageBox.Show(getText('dialog.cg.transfer.ask', member.name), '', () =>
      ask(
        Protocol.C_2_S_TRANSFER_CROPS_POSITION,
        { member_id: member.acc_id },
        Protocol.S_2_C_TRANSFER_CROPS_POSITION,
        REFUSAL,
      ),
    );
  }

  onAdvance(): void {
    const { cropsId: crops_id, selfCropsMemberInfo: own } = corps();
    if (own) {
      const values = { crops_id, member_id: Account.get().role.accId };
      // The question names the post one step above the present one; the request itself carries no
      // post.
      MessageBox.Show(getText('dialog.cg.advance.ask', nameOfPost(own.position_id - 1)), '', () =>
        ask(Protocol.C_2_S_ADVANCE_POSITION, values, Protocol.S_2_C_ADVANCE_POSITION, REFUSAL),
      );
    }
  }

  // News about members

  private _onFireMember({ member_id }: Answers['S_2_C_FIRE_MEMBER']): void {
    // The row vanishes without waiting for the new list. If no list has been loaded, `_entries`
    // stays null.
    this._entries = this._entries?.filter(({ acc_id }) => acc_id !== member_id) ?? null;
    this._reflashList();
    this._reqMembers();
  }

  private _onAdvancePosition({ acc_id, position_id }: Answers['S_2_C_ADVANCE_POSITION']): void {
    // Comes before the effect below, because it also redraws the player's own row.
    this._setPost(acc_id, position_id);
    if (acc_id === corps().selfCropsMemberInfo?.acc_id) {
      inform('dialog.cg.advanced', nameOfPost(position_id));
      shine(this._myItem.node);
    }
    this._reflashList();
    this._reqMembers();
  }

  private _onTransferCropsPosition(answer: Answers['S_2_C_TRANSFER_CROPS_POSITION']): void {
    // Two posts change together: `acc_id` takes the post given in the answer, and the receiver
    // becomes leader. If the player is one of the two, his own row is redrawn as well.
    this._setPost(answer.acc_id, answer.recver_position_id);
    this._setPost(answer.recver_acc_id, CropsPositionEnum.LEADER);
    this._reflashList();
    this._updateInfoPanel();
    this._reqMembers();
  }

  /** Updates the buttons after the player's own post has changed. */
  private _onOwnPost(): void {
    const { positionId, selfCropsMemberInfo: own } = corps();
    // The event may come without a change of post; a record that already agrees needs no
    // redrawing.
    if (own && own.position_id !== positionId) {
      this._setPost(own.acc_id, positionId);
      this._reflashList();
    }
  }

  private _setPost(id: number, post: CropsPositionEnum): void {
    const { selfCropsMemberInfo: own } = corps();
    // The list entry and the cached own record can be two objects, for instance after a new list
    // whose details are still on their way. Both are changed, or the row and the buttons would
    // disagree. The id is tested again because `own` usually belongs to somebody else.
    for (const member of [this._find(id), own]) {
      if (member?.acc_id === id) {
        member.position_id = post;
      }
    }
    if (own?.acc_id === id) {
      this._showOwn();
    }
  }
}

const corps = () => Account.get().role.crops;

/**
 * Ids without a row give an empty name.
 */
const nameOfPost = (post: number) =>
  StaticData.instance.types.getPositionTypeById(post)?.name ?? '';

/*
 * Shows who has applied to the player's legion and lets the commander decide on all of them at
 * once. A list arrives in parts, which are collected until the end message turns them into the
 * shown rows. Opening the page, a new applicant, a new member and an answered decision each
 * request the list again. The shown rows and the list open for decisions are kept apart, so the
 * rows stay visible while a request is under way.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { JOIN_LEGIOM } from '@/core/enum/LegionEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import { StandingGeneral } from '@/modules/general/insight/StandingGeneral';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { NationalWarLegionApplicant } from '@/network/protocol/ProtocolNewWorldLegion';
import { warn } from '@/utils/warn';
import { figureOf } from './figureOf';
import { LegionApplyItem } from './LegionApplyItem';
import { tellJoinResult } from './tellJoinResult';

const CONTENT = 'centerPanel/content';
/** Distance of two rows. */
export const STEP = 64;
/** Indices of the applicants shown as figures. */
const QUEUE = [0, 1, 2];

/** Applicants of the player's legion; only the commander can decide. */
export class LegionApplyView extends View {
  _appleItem = prefabRef();

  private _queue = QUEUE.map((place) => ref(StandingGeneral, `centerPanel/queue/${place}`));
  private _scroll = ref(ReuseScrollCtl, `${CONTENT}/scroll`);
  private _nobody = ref(Node, `${CONTENT}/nobody`);
  private _recruitBtn = ref(Node, `${CONTENT}/nobody/way`);
  private _agreeAllBtn = ref(Node, `${CONTENT}/bottomBar/agree_all_btn`);
  private _refuseAllBtn = ref(Node, `${CONTENT}/bottomBar/refuse_all_btn`);

  /** Applicants without an open decision; empty while an answer is awaited. */
  private _applyList: readonly NationalWarLegionApplicant[] = [];
  /** Applicants in the list. */
  private _rows: readonly NationalWarLegionApplicant[] = [];
  /** Parts of a list whose end has not come yet. */
  private _coming: NationalWarLegionApplicant[] = [];
  /**
   * The scroll is created once, on the first draw, and refreshed after that.
   */
  private _scrollInited = false;

  override onLoad(): void {
    super.onLoad();
    this._nobody.active = false;
    // These handlers serve whatever caused the answer, so a decision made in a single row also
    // reloads this page.
    this.hear(Protocol.S_2_C_NEWWORLD_LEGION_APPLY_LIST_BEGIN, this._onListBegin);
    this.hear(Protocol.S_2_C_NEWWORLD_LEGION_APPLY_LIST_END, this._onListEnd);
    this.hear(Protocol.S_2_C_NEWWORLD_APPROVE_JOIN_LEGION, this._onApproved);
    this.on(EventEnum.NEW_WORLD_LEGION_APPLY_UPDATE, this._onNewApply);
    this.on(EventEnum.NEW_WORLD_LEGION_NEW_MEMBER_NOTICE, this._reqList);
    this.on(EventEnum.NEW_WORLD_LEGION_INFO_UPDATE, this._showButtons);
    // A lost link has taken the rest of a list.
    this.on(EventEnum.ROLE_LOAD, () => {
      // Without this, the parts received before the loss would stay in front of the next list and
      // show applicants twice.
      this._coming = [];
    });
  }

  override onTabShown(): void {
    legion().hasNewApply = false;
    // The first call happens before any list has arrived, so it creates the scroll with no rows.
    this._showButtons();
    this._reqList();
  }

  /** Updates the buttons, since the command may change while the page is open. */
  private _showButtons(): void {
    // Besides the buttons this redraws the list, because rows show or hide their own buttons by
    // the same leadership when they are filled.
    const { isLeader } = legion();
    const isNobody = this._rows.length === 0;
    this._agreeAllBtn.active = isLeader && !isNobody;
    this._refuseAllBtn.active = isLeader && !isNobody;
    // The way to the advert depends on leadership alone, as it sits inside the node for an empty
    // list.
    this._recruitBtn.active = isLeader;
    this._reflashList();
  }

  // The list

  private _reqList(): void {
    // Emptying this list blocks the batch decision until the new list is complete. The shown rows
    // stay as they are.
    this._applyList = [];
    this.watch(Protocol.C_2_S_NEWWORLD_APPLYLIST, {});
  }

  private _onListBegin({ applicant_ary }: Answers['S_2_C_NEWWORLD_LEGION_APPLY_LIST_BEGIN']): void {
    // Parts are appended in order of arrival: one of 20 and one of 5 applicants end as 25 rows.
    this._coming.push(...applicant_ary);
  }

  /**
   * Publishes the collected parts as the new list. The rows must be set before the buttons are
   * updated, since those and the scroll read them.
   */
  private _onListEnd(): void {
    this._applyList = this._coming;
    this._rows = this._coming;
    // A new array is needed here, because the old one now belongs to the rows and later parts must
    // not be pushed into it.
    this._coming = [];
    this._showButtons();
    this._nobody.active = this._rows.length === 0;
    // With two applicants, places 0 and 1 show a figure and place 2 is hidden.
    for (const [place, figure] of this._queue.entries()) {
      const applicant = this._rows[place];
      figure.node.active = applicant !== undefined;
      if (applicant) {
        // The figure is derived from server and name together, so players with the same name on
        // different servers are told apart.
        figure.show(figureOf(applicant.server_name + applicant.name));
      }
    }
  }

  private _reflashList(): void {
    if (this._scrollInited) {
      this._scroll.refreshScroll(this._rows);
    } else {
      this._scrollInited = true;
      const data = new ScrollReuseData(this._rows, fillRow, STEP);
      // The row is instantiated once and handed to the scroll data as its template, with a
      // function that fills a node from an applicant.
      data.subItem = instantiate(this._appleItem);
      this._scroll.createScroll(data);
    }
  }

  /** Marks new applicants as seen while the list is open. */
  private _onNewApply(): void {
    // On a hidden page the mark for new applicants stays, and the list is requested when the tab
    // is shown.
    if (this.node.activeInScene) {
      legion().hasNewApply = false;
      this._reqList();
    }
  }

  // Decisions

  onAgreeAll(): void {
    this._decideAll(1);
  }

  onRefuseAll(): void {
    this._decideAll(0);
  }

  /**
   * Decides on all applicants with one request, which carries no ids. Nothing is sent while a war
   * is opening or when no list is ready for a decision.
   */
  private _decideAll(is_confirm: number): void {
    if (Account.get().role.newWorld.isWarOpening) {
      warn('new.world.create.legion.tips');
    } else if (this._applyList.length > 0) {
      // Cleared before the request, so a second tap finds no applicants and sends nothing.
      this._applyList = [];
      ask(
        Protocol.C_2_S_NEWWORLD_BATCH_APPROVAL_JOIN_LEGION,
        { is_confirm },
        [Protocol.S_2_C_NEWWORLD_APPROVE_JOIN_LEGION, Protocol.S_2_C_NEWWORLD_BATCH_JOIN_LEGION],
        {
          locks: [this._agreeAllBtn, this._refuseAllBtn],
          onAnswer: (answer) => {
            // Two kinds of answer are accepted, and only one has the member list, hence the test
            // for the field. Agreeing to all with no member in the answer is told as a refusal.
            if (is_confirm && 'member_ary' in answer && answer.member_ary.length === 0) {
              warn(REFUSED);
            }
          },
          // Without an answer the list shows what has become of them.
          onRefusal: () => this.isValid && this._reqList(),
        },
      );
    }
  }

  /**
   * Handles the answer to a decision. The list is requested first, so it is renewed whichever way
   * the decision went.
   */
  private _onApproved({ is_confirm, result }: Answers['S_2_C_NEWWORLD_APPROVE_JOIN_LEGION']): void {
    this._reqList();
    if (is_confirm === 0) {
      warn(REFUSED);
      return;
    }
    // Two results count as good. The flag only shapes the message, and the general warning follows
    // when no message was found for the result.
    const isGood = result === JOIN_LEGIOM.SUCCESS || result === JOIN_LEGIOM.APPLE_SUC;
    if (!tellJoinResult(result, isGood)) {
      warn(REFUSED);
    }
    // Reached only after an agreement, since a refusal leaves the members as they were.
    EventCenter.instance.emit(EventEnum.NEW_WORLD_LEGION_UPDATE_MEMBER_LIST);
  }

  /** Opens the advert, which brings applicants. */
  onRecruit(): void {
    UIManager.instance.open(ViewModule.NEW_WORLD_LEGION_RECRUIT);
  }
}

const REFUSED = 'new.world.legion.apply.label8';

const legion = () => Account.get().role.legion;

function fillRow(node: Node, applicant: NationalWarLegionApplicant): void {
  node.getComponent(LegionApplyItem)?.initData(applicant);
}

/*
 * Offers the heroes that fit the child's sex and sends the chosen one to the server. `updateInfo`
 * splits them into free and taken, builds the list and makes a first choice; from then on taps on
 * items lead to `_choose`, which keeps the row, the marks and the mirror in step. `onConfirm`
 * sends the row only if it is free. An answer and a refusal both record the stage of the choice,
 * and a refusal also asks for another panel.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { CHILD_PANEL_TYPE } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, instantiate, Node, prefabRef, ref, Sprite, stopTweens, tween } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { warn } from '@/utils/warn';
import { SchoolStage } from '../SchoolStage';
import { ChildChooseHeadItem } from './ChildChooseHeadItem';

/** Opacity of heroes whose looks a sibling has. */
const TAKEN = 128;

/** Choice of the hero whose looks a child will have as a general. */
export class ChildChooseHeadPanel extends SchoolStage {
  override readonly needsBoard = true;
  _itemPfb = prefabRef();

  private _face = ref(Sprite, 'mirror/glass/face');
  private _list = ref(Node, 'list/view/content');
  private _confirm = ref(Button, 'confirm');

  private _child: ChildData | null = null;
  /**
   * Copy of the teacher's id from the time the panel was filled, because the child's own may be
   * cleared before the player confirms.
   */
  private _teacherId = 0;
  private _row: GeneralRow | null = null;
  /**
   * Rows that `onConfirm` accepts. The others can still be tapped and seen in the mirror.
   */
  private _free: readonly GeneralRow[] = [];

  updateInfo(child: ChildData): void {
    this._child = child;
    this._teacherId = child.teacherId;
    this._row = null;
    const rows = StaticData.instance.general.getChildHeads(child.sex);
    const own = rows.filter((row) => !isTaken(child, row));
    // In a very large family two children look alike.
    const free = own.length > 0 ? own : rows;
    // With five heroes of whom two are taken, three bright ones come first and two dim ones
    // follow. If all five are taken, `free` is the whole list, this one is empty and none is
    // dimmed.
    const taken = rows.filter((row) => !free.includes(row));
    this._free = free;
    this._list.destroyChildren();
    for (const row of [...free, ...taken]) {
      this._add(row, free.includes(row));
    }
    // Prefers the hero the child already has, then the first free one. Without any hero the choice
    // is null, which disables the button.
    this._choose(free.find((row) => isOwn(child, row)) ?? free[0] ?? null);
  }

  private _add(row: GeneralRow, isFree: boolean): void {
    const node = instantiate(this._itemPfb);
    node.getComponent(ChildChooseHeadItem)?.initData(row, (one) => this._choose(one));
    node.opacity = isFree ? 255 : TAKEN;
    this._list.addChild(node);
  }

  private _choose(row: GeneralRow | null): void {
    this._row = row;
    this._confirm.interactable = row !== null;
    // Items are matched by identity, which works because they hold the same row objects that
    // `_choose` receives.
    for (const item of this._list.getComponentsInChildren(ChildChooseHeadItem)) {
      item.showSel(item.generalData === row);
    }
    if (row) {
      // Cuts everything up to the last slash and then the extension: "a/b/hero.png" becomes
      // "hero".
      const name = row.icon.replace(/^.*\/|\.\w+$/g, '');
      const { node: face } = this._face;
      showAsyncImage(this._face, `${VexaPath.FEAST_GUEST}${name}/body`);
      // A quick second tap would otherwise leave two tweens working on the same opacity.
      stopTweens(face);
      face.opacity = 0;
      tween(face).delay(0.1).to(0.24, { opacity: 255 }).start();
    }
  }

  onConfirm(): void {
    const { _child: child, _row: row } = this;
    if (!child || !row) {
      return;
    }
    if (!this._free.includes(row)) {
      warn('child.head.taken');
      return;
    }
    // Read before the request, so `decide` records the stage in which the choice was made even if
    // the child has moved on when the answer comes.
    const { pos, section } = child;
    // The server learns of the first teacher after the looks, so its news may have removed him.
    child.teacherId ||= this._teacherId;
    const { C_2_S_GENERAL_SCHOOL_CHILD_HEAD: wish, S_2_C_GENERAL_SCHOOL_CHILD_HEAD: done } =
      Protocol;
    const decide = () => {
      child.lookStage = section;
    };
    ask(wish, { pos, ident: row.ident }, done, {
      refusal: Protocol.S_2_C_GENERAL_SCHOOL_WRONG_TIP,
      onAnswer: decide,
      // A refusal counts as decided too, and the school is asked to show the section panel so that
      // the player does not stay stuck at this choice.
      onRefusal: () => {
        decide();
        warn('child.head.later');
        EventCenter.instance.emit(EventEnum.CHILD_SCHOOL_SHOW_PANEL, {
          type: CHILD_PANEL_TYPE.SECTION_INFO,
          data: child,
        });
      },
    });
  }
}

/**
 * Compares names, not ids, so a row can be the child's own even where its `ident` differs from
 * `generalId`.
 */
const isOwn = ({ generalId }: ChildData, { name }: GeneralRow): boolean =>
  StaticData.instance.general.getGeneralById(generalId)?.name === name;

/** Whether a sibling has a hero's looks; a child can keep its own. */
const isTaken = (child: ChildData, row: GeneralRow): boolean =>
  !isOwn(child, row) && Account.get().role.child.checkHeadFileExit(row.ident);

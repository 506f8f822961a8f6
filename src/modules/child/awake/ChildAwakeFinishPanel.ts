/*
 * Lets the player settle which skill a child keeps at the end of its awakening. The child's own
 * skill and the others it found stand in two lists, which are rebuilt from the child's data
 * whenever it is shown or news about it arrives. The choice is held as a skill id rather than as
 * an item, so it survives the rebuilding. Confirming sends that id, and the child is let go once
 * the stage has ended.
 */
import { Account } from '@/cache/account/Account';
import type { ChildData } from '@/cache/child/ChildData';
import { pop } from '@/core/common/pop';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, instantiate, Node, prefabRef, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { SkillRow } from '@/static_data/SkillJson';
import { StaticData } from '@/static_data/StaticData';
import { warn } from '@/utils/warn';
import { announceChild } from '../announceChild';
import { endStage } from '../endStage';
import { KidFigure } from '../KidFigure';
import { lookOf } from '../kidLook';
import { SchoolStage } from '../SchoolStage';
import { ChildAwakeSkillItem } from './ChildAwakeSkillItem';

/** End of the awakening. The child keeps its skill, or takes one of those found. */
export class ChildAwakeFinishPanel extends SchoolStage {
  override readonly needsBoard = true;

  _skillPfb = prefabRef();

  private _kid = ref(KidFigure, 'kid');
  private _curSkillLayout = ref(Node, 'curSkillLayout');
  private _chooseSkillList = ref(Node, 'chooseSkillList/view/content');
  private _none = ref(Node, 'none');
  private _btnOK = ref(Button, 'btnOK');

  private _child: ChildData | null = null;
  private _chosen = 0;

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CHILD_AWAKE_INFO, ({ pos }) => {
      if (pos === this._child?.pos) {
        this._refresh(this._child);
      }
    });
  }

  updateInfo(child: ChildData): void {
    // A repeated call for the same child keeps the choice already made; a different child starts
    // without one.
    if (child !== this._child) {
      this._child = child;
      this._chosen = 0;
    }
    this._kid.show(lookOf(child), 'wish', 'glad');
    this._refresh(child);
  }

  private _refresh({ skillId, hasSkillIds }: ChildData): void {
    // The present skill has its own list, so it is left out here and does not appear twice.
    const found = hasSkillIds.filter((id) => id !== skillId);
    this._curSkillLayout.destroyChildren();
    this._chooseSkillList.destroyChildren();
    this._add(this._curSkillLayout, skillId);
    for (const id of found) {
      this._add(this._chooseSkillList, id);
    }
    this._none.active = found.length === 0;
    this._mark();
  }

  private _add(list: Node, id: number): void {
    const skill = StaticData.instance.skill.getSkillById(id);
    const node = instantiate(this._skillPfb);
    const item = node.getComponent(ChildAwakeSkillItem);
    // An id without a row in the skill table gets no item.
    if (skill && item) {
      list.addChild(node);
      item.initData(skill, (chosen) => this._choose(chosen, item));
      item.showTaken(isTaken(id));
    }
  }

  private _choose({ ident }: SkillRow, item: ChildAwakeSkillItem): void {
    // A taken skill stays visible but cannot be chosen; an earlier choice remains.
    if (isTaken(ident)) {
      warn('child.hint.text18');
      return;
    }
    this._chosen = ident;
    this._mark();
    pop(item.node, '');
  }

  private _mark(): void {
    const items = this.node.getComponentsInChildren(ChildAwakeSkillItem);
    const chosen = items.find(({ skillData }) => skillData?.ident === this._chosen);
    for (const item of items) {
      item.showSel(item === chosen);
    }
    // Both lists count, so the present skill can be confirmed too. If a rebuilt list no longer
    // holds the chosen id, the button is locked again.
    this._btnOK.interactable = chosen !== undefined;
  }

  onConfirm(): void {
    const child = this._child;
    if (child) {
      const values = { pos: child.pos, skillId: this._chosen };
      endStage(child, Protocol.C_2_S_GENERAL_SCHOOL_AWAKE_SKILL_CHOOSE, values, {
        onEnd: () => {
          // From here on, news for this position no longer rebuilds the lists. The local variable
          // still holds the child for the announcement.
          this._child = null;
          announceChild(child, 'awake');
        },
      });
    }
  }
}

const isTaken = (skill: number): boolean => Account.get().role.child.getHaveCoexistSkill(skill);

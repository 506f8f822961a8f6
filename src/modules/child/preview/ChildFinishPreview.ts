/*
 * Asks the server which skills and soldiers a child may still get, and fills two lists from the
 * first answer that fits. `init` must hand over the child before `start`, which sends its `pos`;
 * the handler is registered in `onLoad`, ahead of the request.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { UIView } from '@/core/common/UIView';
import { ColorConfig } from '@/core/config/ColorConfig';
import { instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { addSkill } from './addSkill';

const NOBODY = -1;
const LETTER = 22;

/** Preview of the skills and soldiers that a child can still get. */
export class ChildFinishPreview extends UIView {
  _skillPfb = prefabRef();

  private _skillLayout = ref(Node, 'panel/skills/view/content');
  private _soldierLayout = ref(Node, 'panel/soldierLayout');

  private _childData!: ChildData;
  private _data: Answers['S_2_C_RED_CHILD_PREVIEW_RETURN'] | null = null;

  override init(child: ChildData): void {
    this._childData = child;
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_RED_CHILD_PREVIEW_RETURN, this._previewAck);
  }

  override start(): void {
    super.start();
    this.watch(Protocol.C_2_S_REDCHILD_PREVIEW, { pos: this._childData.pos });
  }

  private _previewAck(data: Answers['S_2_C_RED_CHILD_PREVIEW_RETURN']): void {
    console.log('出师返回:', data);
    // Takes one answer only: the lists are appended to and not emptied, so a second one would
    // repeat the plates.
    if (data.pos !== this._childData.pos || this._data) {
      return;
    }
    this._data = data;
    for (const id of data.skillId) {
      const name = StaticData.instance.skill.getSkillNameById(id);
      addSkill(this._skillLayout, instantiate(this._skillPfb), name, id);
    }
    // The set drops repeats and the test drops `NOBODY`: [3, 3, -1, 5] gives two labels, for 3 and
    // 5.
    for (const occupation of new Set(data.occupationId)) {
      if (occupation !== NOBODY) {
        this._addSoldiers(occupation);
      }
    }
  }

  private _addSoldiers(occupation: number): void {
    const node = new Node('soldier');
    const label = node.addComponent(Label);
    label.fontSize = LETTER;
    label.lineHeight = LETTER;
    // An occupation that is not in the table still gets its node, but without words.
    label.text = StaticData.instance.types.getOccupation(occupation)?.name ?? '';
    node.color = ColorConfig.COLOR_FEFFAA;
    this._soldierLayout.addChild(node);
  }
}

import type { ChildData } from '@/cache/child/ChildData';
import { UIView } from '@/core/common/UIView';
import type { CHILD_PANEL_TYPE, CHILD_SKILL_PANEL_TYPE } from '@/core/enum/ChildEnum';
import type { Node } from '@/engine';

/** Panel of the school for one stage of a child, on the board beside the courtyard. */
export abstract class SchoolStage extends UIView {
  /** Whether the panel needs the whole board, without the child's details. */
  readonly needsBoard: boolean = false;
  /** Painted background of 1600 × 900 that replaces the courtyard. */
  readonly scene?: Node;

  /** @param kind Use of the panel, if it has several. */
  abstract updateInfo(child: ChildData, kind?: CHILD_PANEL_TYPE | CHILD_SKILL_PANEL_TYPE): void;
}

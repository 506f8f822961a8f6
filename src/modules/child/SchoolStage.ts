import type { ChildData } from '@/cache/child/ChildData';
import { UIView } from '@/core/common/UIView';
import type { CHILD_PANEL_TYPE, CHILD_SKILL_PANEL_TYPE } from '@/core/enum/ChildEnum';
import type { Node } from '@/engine';

/** What the school shows of a child at one stage of its life: a panel on the board beside the courtyard. */
export abstract class SchoolStage extends UIView {
  /** It takes the whole board, on which otherwise stands who the child is. */
  readonly needsBoard: boolean = false;
  /** A painted place, 1600 × 900, that is seen instead of the courtyard. */
  readonly scene?: Node;

  /** @param kind Which of its uses is meant, for panels with several. */
  abstract updateInfo(child: ChildData, kind?: CHILD_PANEL_TYPE | CHILD_SKILL_PANEL_TYPE): void;
}

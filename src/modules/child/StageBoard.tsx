import { onScreen } from '@/core/common/onScreen';
import { Align, type PrefabContent } from '@/engine';

/** The board beside the courtyard. */
export const BOARD = [396, 640] as const;

/** Root of a `SchoolStage`; positions count from the middle of the school's board. */
export const StageBoard = ({ name, children }: { name: string; children?: PrefabContent }) => (
  <node name={name} size="full">
    <node name="board" size={BOARD} {...onScreen(1070, 390)}>
      <Align right={12} />
      {children}
    </node>
  </node>
);

/*
 * Builds one guest at a table from a mat, a figure, the table and its wares, with the caller's
 * children last. The place props are spread after the root's own size and anchor, so a caller can
 * override both.
 */
import { Picture, type PrefabContent } from '@/engine';
import { FeastFigure } from '@/modules/general/feast/FeastFigure';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import type { Place } from '@/theme/place';

/**
 * Picture name and x offset; the wares share y 12.
 */
const WARES = [
  ['dish', -76],
  ['cup', 0],
  ['ewer', 78],
] as const;

/** Guest behind a table, positioned by the middle of the table's front edge. */
export const SeatedGuest = ({ children, ...place }: Place & { children?: PrefabContent }) => (
  <node size={[232, 252]} anchor={[0.5, 0.14]} {...place}>
    <node size={[340, 64]} y={-34}>
      <Picture sizing="custom" path="ui/scenes/tavern/mat" />
    </node>
    <FeastFigure height={298} y={204} />
    <node size={[250, 100]} y={-8}>
      <Picture sizing="custom" path="ui/scenes/tavern/table" />
    </node>
    {WARES.map(([ware, x]) => (
      <node size={[90, 70]} anchor={[44 / 90, 12 / 70]} x={x} y={12}>
        <Picture sizing="custom" path={`ui/scenes/tavern/ware/${ware}`} />
      </node>
    ))}
    <FeastGuest />
    {children}
  </node>
);

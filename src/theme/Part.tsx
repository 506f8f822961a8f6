import type { PrefabContent } from '@/engine';
import { KitSprite } from './KitSprite';
import type { KitPath } from './kit';
import type { Place, Size } from './place';

export interface PartProps extends Place {
  part: KitPath;
  /** Size; by default that of the part's picture. */
  size?: Size | 'full';
  color?: number;
  children?: PrefabContent;
}

/** Any part of the kit as a node. */
export function Part({ part, children, ...node }: PartProps) {
  return (
    <node {...node}>
      <KitSprite part={part} />
      {children}
    </node>
  );
}

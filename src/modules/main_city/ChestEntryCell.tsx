import { Picture, type PrefabContent } from '@/engine';
import { ListRow, Stamp } from '@/theme';

interface ChestEntryProps {
  name: string;
  size: readonly [width: number, height: number];
  /** A picture keeps its own size, or takes this one. */
  icon?: readonly [width: number, height: number];
  /** The entry's component. */
  children: PrefabContent;
}

/** Choice in a chest of skins. */
export function ChestEntryCell({ name, size, icon, children }: ChestEntryProps) {
  return (
    <ListRow name={name} size={size}>
      {children}
      <ListRow kind="selected" name="selected" size={size} active={false} />
      <node name="icon" {...(icon && { size: icon })}>
        <Picture sizing={icon ? 'custom' : 'raw'} />
      </node>
      <Stamp name="own" text="已拥有" />
    </ListRow>
  );
}

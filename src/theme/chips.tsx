import { Button, Picture, type PrefabContent, type PrefabHandler } from '@/engine';
import { Part } from './Part';
import type { Place, Size } from './place';
import { Text } from './text';

interface ChipProps extends Place {
  size?: Size;
  children?: PrefabContent;
}

/** A dark field with a gold line for a cost or an amount. */
export function Chip(props: ChipProps) {
  return <Part part="ui/kit/chip" {...props} />;
}

interface ResourceChipProps extends Place {
  picture?: string;
  num?: string;
  /** The method that the plus runs. */
  onAdd?: PrefabHandler;
}

/** Amount of a resource, with the nodes "icon", "num" and "add". */
export function ResourceChip({ picture = '', num = '', onAdd = '', ...place }: ResourceChipProps) {
  return (
    <Chip size={[154, 34]} {...place}>
      <node name="icon" size={[42, 42]} x={-65}>
        <Picture sizing="custom" path={picture} />
      </node>
      <Text name="num" text={num} width={88} shrink x={6} />
      <node name="add" size={[34, 34]} x={59}>
        <Part part="ui/kit/plusDisc" name="disc" />
        <Button click={onAdd} />
      </node>
    </Chip>
  );
}

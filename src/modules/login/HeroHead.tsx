import { Picture, type PrefabContent } from '@/engine';
import { Part, Text } from '@/theme';
import type { Place } from '@/theme/place';

/** The head of a general with his name, for the choice of a country. */
export function HeroHead({ children, ...place }: Place & { children?: PrefabContent }) {
  return (
    <node size={[100, 100]} {...place}>
      {children}
      <Part part="ui/kit/cells/4" size={[90, 90]} />
      <node name="head_icon" size={[82, 82]}>
        <Picture sizing="custom" />
      </node>
      <Part part="ui/kit/cellSelected" name="selected" size={[98, 98]} active={false} />
      <Text name="name_txt" outline={4} y={-66} />
    </node>
  );
}

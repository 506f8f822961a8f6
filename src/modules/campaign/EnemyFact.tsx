import type { PrefabContent } from '@/engine';
import { INK, Part, Text } from '@/theme';

const SIZE = [690, 164] as const;
/** Position of the texts beside the picture, and their width. */
const TEXT = { x: -170, width: 488 } as const;

interface EnemyFactProps {
  name: string;
  /** Begins the names of the two texts. */
  kind: 'army' | 'skill';
  /** The row's class, and a picture at its left. */
  children: PrefabContent;
}

/** A row of a `ChapterPage`: the picture of something that the enemy has, its title, and what it does. */
export const EnemyFact = ({ name, kind, children }: EnemyFactProps) => (
  <Part part="ui/kit/panelPlain" name={name} size={SIZE}>
    {children}
    <Text
      name={`${kind}_name_txt`}
      size={24}
      color={INK.heading}
      align="left"
      outline={3}
      x={TEXT.x}
      y={42}
    />
    <Text
      name={`${kind}_desc_txt`}
      align="left"
      width={TEXT.width}
      lineHeight={29}
      x={TEXT.x}
      y={-16}
    />
  </Part>
);

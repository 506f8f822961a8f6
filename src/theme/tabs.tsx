import type { PrefabContent } from '@/engine';
import { Button } from '@/engine/Button';
import type { PrefabHandler } from '@/engine/prefabHandler';
import { ToggleGroup } from '@/engine/ToggleGroup';
import { KitSprite } from './KitSprite';
import { KitTab } from './KitTab';
import { RedDot } from './marks';
import type { Place } from './place';
import { Text } from './text';

const STEP = { top: 130, side: 62 } as const;
const SIZE = { top: [122, 50], side: [120, 54] } as const;
const RESTING = 0x78a3a1;

interface TabsProps extends Place {
  /** The texts from left to right, or from top to bottom. */
  texts: readonly string[];
  /** Names of the tabs; "btn_0", "btn_1" … without them. */
  names?: readonly string[];
  /** Index of the tab that is selected at the start. */
  chosen?: number;
  /** The method that gets each tab that is turned on; its node's name tells which one it is. */
  check?: PrefabHandler;
}

interface TabProps extends Place {
  text?: string;
  label?: string;
  /** The name of the red dot's node. */
  redDot?: string;
  children?: PrefabContent;
}

function Face({
  side,
  text = '',
  label = 'label',
  redDot = 'red_point',
  children,
  ...place
}: TabProps & { side: 'top' | 'side' }) {
  const [width, height] = SIZE[side];
  return (
    <node size={SIZE[side]} {...place}>
      <KitSprite part={`ui/kit/tabs/${side}`} />
      <Text
        name={label}
        text={text}
        size={24}
        color={RESTING}
        outline={3}
        outlineColor={0x1a0b07}
        y={side === 'top' ? 2 : 0}
        width={width - 16}
        shrink
      />
      <RedDot name={redDot} x={width / 2 - 7} y={height / 2 - 7} active={false} />
      {children}
    </node>
  );
}

function Tabs({
  side,
  texts,
  names,
  chosen = 0,
  check = '',
  ...place
}: TabsProps & { side: 'top' | 'side' }) {
  return (
    <node {...place}>
      <ToggleGroup check={check} />
      {texts.map((text, index) => (
        <Face
          side={side}
          name={names?.[index] ?? `btn_${index}`}
          text={text}
          x={side === 'top' ? index * STEP.top : 0}
          y={side === 'side' ? -index * STEP.side : 0}
        >
          <KitTab side={side} isChecked={index === chosen} />
        </Face>
      ))}
    </node>
  );
}

/** A row of tabs above a frame; its place is that of the first tab. */
export function TopTabs(props: TabsProps) {
  return <Tabs side="top" {...props} />;
}

/** A column of tabs beside the contents; its place is that of the first tab. */
export function SideTabs(props: TabsProps) {
  return <Tabs side="side" {...props} />;
}

/** A single tab that code fills, colours and switches: a template for tabs which only the data know. */
export function TabButton({ click = '', children, ...rest }: TabProps & { click?: PrefabHandler }) {
  return (
    <Face side="top" {...rest}>
      <Button click={click} />
      {children}
    </Face>
  );
}

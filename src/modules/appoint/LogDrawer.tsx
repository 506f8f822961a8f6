import { Button, type PrefabContent } from '@/engine';
import { Part, Plate, RedDot, Text } from '@/theme';

interface LogDrawerProps {
  name: string;
  /** Upright, on the handle. */
  text: string;
  /** 1 at the right edge, -1 at the left one. */
  side: 1 | -1;
  children: PrefabContent;
}

/** The handle's distance from the middle of the window, and how far it lies from the middle of what slides. */
const HANDLE = 622;
const HANDLE_DISTANCE = 178;

/** The handle of a log at an edge of the window. Its arrow points to where the log goes. */
export const LogDrawer = ({ name, text, side, children }: LogDrawerProps) => (
  <node name={name} x={side * (HANDLE - HANDLE_DISTANCE)} y={190}>
    {children}
    <node name="actionNode">
      <Plate name="handle" size={[36, 124]} x={side * HANDLE_DISTANCE}>
        <Text text={text} size={20} width={22} lineHeight={24} y={18} />
        {([1, -1] as const).map((way) => (
          <node name={way > 0 ? 'toRight' : 'toLeft'} size={[36, 124]} active={way === -side}>
            <Part part="ui/kit/arrow" size={[22, 30]} scale={[way, 1]} y={-34} />
            <Button click={`onArrow:${way}`} />
          </node>
        ))}
        <RedDot name="redPoint" x={-14 * side} y={56} active={false} />
      </Plate>
    </node>
  </node>
);

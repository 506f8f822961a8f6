import { Button, Picture, type PrefabContent, type PrefabHandler, Sprite } from '@/engine';
import { Text } from '@/theme';
import { CaptionTouch } from '@/theme/CaptionTouch';
import type { Place } from '@/theme/place';

interface SignButtonProps extends Place {
  /** The sign, by a word such as "武将"; code mostly gives it where it is missing. */
  sign?: string;
  caption?: string;
  /** Width and height of the sign. */
  size?: number;
  click?: PrefabHandler;
  children?: PrefabContent;
}

const USUAL_SIZE = 50;

/** A golden sign with its caption below, for boards with several of them side by side. */
export function SignButton({
  sign,
  caption = '',
  size = USUAL_SIZE,
  click = '',
  children,
  ...place
}: SignButtonProps) {
  return (
    <node size={[size, size]} {...place}>
      {sign === undefined ? (
        <Sprite sizing="custom" />
      ) : (
        <Picture sizing="custom" path={`ui/sign/${sign}`} />
      )}
      <Text name="label" text={caption} size={18} outline={4} y={-9 - size / 2} />
      {children}
      <CaptionTouch />
      <Button click={click} />
    </node>
  );
}

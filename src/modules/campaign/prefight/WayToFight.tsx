/*
 * Draws a small picture button with a caption and, if a price is given, a gold icon and the amount
 * above it.
 */
import { Button } from '@/engine';
import { INK, Text } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';

/**
 * Position properties are spread after the default size and height, so a caller's own values win.
 * A price of 0 is still drawn; leaving it undefined hides it.
 */
interface WayToFightProps extends Place {
  text: string;
  picture: string;
  click: string;
  /** Price in gold. */
  price?: number;
}

/** A way to fight beside the great button. */
export const WayToFight = ({ text, picture, click, price, ...place }: WayToFightProps) => (
  <node size={[82, 84]} y={-304} {...place}>
    <Pic path={picture} size={[48, 48]} y={6} />
    <Text name="label" text={text} size={18} outline={4} y={-32} />
    {price !== undefined && (
      <>
        <Pic path="images/common/icon/res_2" size={[22, 22]} x={14} y={26} />
        <Text
          name="price"
          text={String(price)}
          size={17}
          outline={4}
          color={INK.gold}
          align="left"
          x={25}
          y={26}
        />
      </>
    )}
    <Button click={click} />
  </node>
);

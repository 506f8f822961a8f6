import type { PrefabContent } from '@/engine';
import { PictureFrame } from '@/theme';

interface GeneralPageProps {
  name: string;
  /** Fills the window's frame: 1232 × 576. */
  picture: string;
  children?: PrefabContent;
}

/**
 * A tab of the generals' window: its painting, and on it the place "nodeGeneralList" for the strip of heads. Places
 * count from the middle of the painting; the strip covers its left 130.
 */
export const GeneralPage = ({ name, picture, children }: GeneralPageProps) => (
  <node name={name} size={[1224, 568]}>
    <PictureFrame picture={picture} size={[1240, 584]} />
    {children}
    <node name="nodeGeneralList" x={-546} />
  </node>
);

import { announce } from '@/core/common/announce';
import { ViewModule } from '@/core/enum/ViewModule';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { getText } from '@/utils/getText';
import { isOfTerrace, largePictureOf, qualityOf, scrollOf } from '../ladyPictures';

/** Announces a new confidant. */
export const celebrate = (lady: ConfidantData): void =>
  announce(ViewModule.WON_VIEW, {
    title: getText('won.confidant'),
    name: lady.name,
    quality: qualityOf(lady),
    picture: isOfTerrace(lady) ? scrollOf(lady.id) : largePictureOf(lady),
    shape: 'lady',
    saying: getText('won.confidant.saying', lady.name),
  });

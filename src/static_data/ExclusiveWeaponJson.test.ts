import { expect, test, vi } from 'vitest';
import { ExclusiveWeaponJson } from './ExclusiveWeaponJson';

const role = vi.hoisted(() => ({ countryId: 1 }));
vi.mock('@/cache/Account', () => ({ Account: { get: () => ({ role }) } }));

test('lists the weapons of the country of whoever plays now', () => {
  const weapon = (ident: number, country: number, weaponType = 0) => ({
    ident,
    name: '',
    country,
    weaponType,
    generalId: ident,
    drawingId: ident,
  });
  const Weapon = { 1: weapon(1, 0), 2: weapon(2, 1), 3: weapon(3, 2), 4: weapon(4, 2, 1) };
  const weapons = new ExclusiveWeaponJson({ name: '', json: { Weapon } });
  const listed = () => weapons.myWeaponsMap.map(({ ident }) => ident);

  expect(listed()).toEqual([1, 2]);
  role.countryId = 2;
  expect(listed()).toEqual([1, 3]);
});

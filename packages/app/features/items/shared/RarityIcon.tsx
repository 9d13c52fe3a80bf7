import type { CSSProperties } from 'react';
import type { AttributedItem } from './ItemAttributes';

interface RarityIconProps {
  item?: Pick<AttributedItem, 'rarityIconImage'> | null;
  style?: CSSProperties;
}

/** The small icon beside an item's rarity or title. Not every rarity has one. */
export function RarityIcon({ item, style }: RarityIconProps) {
  const src = item?.rarityIconImage?.smallUri;
  return src ? <img src={src} alt="" width={12} height={12} style={style} /> : null;
}

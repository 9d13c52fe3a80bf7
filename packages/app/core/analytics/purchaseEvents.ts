/** Values of a purchase's `item_category`: what is bought. */
export const analyticsItemCategory = { prepaidPoint: 'prepaid_point', gachaTicket: 'gacha_ticket' } as const;

/** Values of its `item_list_name`: where the item was chosen. */
export const analyticsItemListName = { purchasablePrepaidPointList: 'purchasable_prepaid_point_list' } as const;

/** What is bought, as `item_category` of a purchase. */
export const analyticsItemCategory = { prepaidPoint: 'prepaid_point', gachaTicket: 'gacha_ticket' } as const;

/** Where it was chosen, as `item_list_name`. */
export const analyticsItemListName = { purchasablePrepaidPointList: 'purchasable_prepaid_point_list' } as const;

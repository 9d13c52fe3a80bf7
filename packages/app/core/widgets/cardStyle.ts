/** Style of the cards of missions and trades. Above them there is room for the upper half of their chip. */
export const cardStyle = (fullWidth: boolean) =>
  ({ position: 'relative', overflow: 'visible', width: fullWidth ? '100%' : 315, mt: '10px', borderRadius: 2 }) as const;

/** Icon of a pin whose tip marks the position. */
export const pinSymbol = (fillColor: string): google.maps.Symbol => ({
  path: 'M20 2C12.26 2 6 8.26 6 16c0 10.5 14 22 14 22s14-11.5 14-22c0-7.74-6.26-14-14-14zm0 19c-2.76 0-5-2.24-5-5s2.24-5 5-5 5 2.24 5 5-2.24 5-5 5z',
  scale: 0.7,
  anchor: new google.maps.Point(20, 40),
  fillColor,
  fillOpacity: 1,
  strokeWeight: 0,
});

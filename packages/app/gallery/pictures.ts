/** A picture without a server: a sunset of the given size. */
export function picture(width: number, height: number) {
  // `preserveAspectRatio="none"` stretches the square drawing over the whole size asked for, so
  // the sun is an oval in any picture that isn't square.
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 100 100" preserveAspectRatio="none"><defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="#1640a1"/><stop offset=".7" stop-color="#f91880"/><stop offset="1" stop-color="#fad862"/></linearGradient></defs><rect width="100" height="100" fill="url(#sky)"/><circle cx="50" cy="70" r="12" fill="#fad862"/><rect y="80" width="100" height="20" fill="#20343f"/></svg>`;
  // Encoding is required: a bare `#`, as in the colours, would end the data address.
  return `data:image/svg+xml,${encodeURIComponent(drawing)}`;
}

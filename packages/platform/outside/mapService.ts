/*
 * Serves a script that defines `google.maps` in the page, with a map drawn from HTML elements and
 * CSS gradients instead of tiles. Positions are projected to pixels of a world map and placed
 * relative to the map's middle. Changing the options of a map redraws it and everything registered
 * in its `drawn` set; markers, circles and overlays enter and leave that set through `setMap`. The
 * code reaches the page as the text of `mapScript`, so inside it nothing else from this module
 * exists except the places, which come as its argument.
 */
import type { Call } from '../http/call.ts';

/** Places that the search finds. One of them has no details any more. */
const places = [
  {
    id: 'place-tokyo',
    name: '東京駅',
    english: 'Tokyo Station',
    address: '東京都千代田区丸の内1丁目',
    lat: 35.681236,
    lng: 139.767125,
  },
  {
    id: 'place-shibuya',
    name: '渋谷駅',
    english: 'Shibuya Station',
    address: '東京都渋谷区道玄坂1丁目',
    lat: 35.658034,
    lng: 139.701636,
  },
  { id: 'place-null', name: '旧みなと駅', english: 'Old Minato Station', address: '東京都' },
];

/**
 * `lat` and `lng` are optional here, because the last place has none; their users have to check
 * for undefined.
 */
type Place = (typeof places)[number];

/** Stands in for the Google Maps script: the part of its API that the application uses, on a plain grid. Runs in the page. */
function mapScript(known: Place[]) {
  interface Point {
    lat: number;
    lng: number;
  }
  type PointLike = Point | LatLng;
  type Listener = (...given: unknown[]) => void;
  type Options = Record<string, unknown>;

  // Keyed weakly by target, so any object can have listeners without a field for them, and they
  // vanish together with it.
  const listeners = new WeakMap<object, Map<string, Set<Listener>>>();

  function addListener(target: object, name: string, listener: Listener) {
    const byName = listeners.get(target) ?? new Map<string, Set<Listener>>();
    listeners.set(target, byName);
    const all = byName.get(name) ?? new Set();
    // A set keeps a listener that is added twice only once, so it is called once and one `remove`
    // takes it off.
    byName.set(name, all.add(listener));
    return { remove: () => void all.delete(listener) };
  }

  // Works on a copy, so a listener may remove itself or add others without disturbing the current
  // round.
  const trigger = (target: object, name: string, ...given: unknown[]) =>
    [...(listeners.get(target)?.get(name) ?? [])].forEach((listener) => listener(...given));

  class LatLng {
    #lat: number;
    #lng: number;
    constructor(given: PointLike | number, lng = 0) {
      const point = typeof given === 'number' ? { lat: given, lng } : toPoint(given);
      // Mercator stretches without limit towards the poles, so latitudes stop at 85 degrees; 90
      // would give an infinite y in `toWorld`.
      this.#lat = Math.max(-85, Math.min(85, point.lat));
      this.#lng = point.lng;
    }
    lat = () => this.#lat;
    lng = () => this.#lng;
    toJSON = () => ({ lat: this.#lat, lng: this.#lng });
  }

  // The two forms must be told apart: in a `LatLng`, `lat` is a function, and `Number` of it would
  // be NaN.
  const toPoint = (given: PointLike): Point =>
    given instanceof LatLng ? given.toJSON() : { lat: Number(given.lat), lng: Number(given.lng) };

  class LatLngBounds {
    /**
     * Points are only collected; the corners are computed on request. At least one point is
     * needed, since `Math.min` and `Math.max` of nothing are infinite.
     */
    #points: Point[] = [];
    constructor(southWest?: PointLike, northEast?: PointLike) {
      if (southWest) this.extend(southWest);
      if (northEast) this.extend(northEast);
    }
    extend(point: PointLike) {
      this.#points.push(toPoint(point));
      return this;
    }
    /**
     * The two corners hold the extremes of the other bounds, so its single points aren't needed.
     */
    union = (other: LatLngBounds) => this.extend(other.getSouthWest()).extend(other.getNorthEast());
    #edge = (most: (...values: number[]) => number) =>
      new LatLng({ lat: most(...this.#points.map(({ lat }) => lat)), lng: most(...this.#points.map(({ lng }) => lng)) });
    getSouthWest = () => this.#edge(Math.min);
    getNorthEast = () => this.#edge(Math.max);
    getCenter() {
      const [low, high] = [this.getSouthWest(), this.getNorthEast()];
      return new LatLng((low.lat() + high.lat()) / 2, (low.lng() + high.lng()) / 2);
    }
  }

  /** Base class of what is drawn from its options, again after each change. */
  abstract class Settable {
    options: Options = {};
    abstract changed(): void;
    /**
     * Options that are left out keep their earlier values. Constructors of subclasses call this
     * themselves after `super()`, because `changed` uses fields that don't exist before.
     */
    setOptions(options: Options) {
      Object.assign(this.options, options);
      this.changed();
    }
  }

  /** Where a point lies on the whole world's map at a zoom, in pixels. */
  function toWorld(given: PointLike, zoom: number) {
    const { lat, lng } = toPoint(given);
    const size = 256 * 2 ** zoom;
    const sine = Math.sin((lat * Math.PI) / 180);
    // Web Mercator, with y growing southwards: latitude 0, longitude 0 lies at (128, 128) at zoom
    // 0, where the world is 256 pixels wide, and at (256, 256) at zoom 1.
    return { x: ((lng + 180) / 360) * size, y: (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * size };
  }

  // The inverse of `toWorld` at the same zoom: (128, 128) at zoom 0 gives latitude 0, longitude 0
  // again.
  function fromWorld({ x, y }: { x: number; y: number }, zoom: number) {
    const size = 256 * 2 ** zoom;
    const lat = (Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / size))) * 180) / Math.PI;
    return new LatLng(lat, (x / size) * 360 - 180);
  }

  // Halves with each step of zoom and shrinks with the cosine of the latitude: at 60 degrees a
  // pixel covers half as much as at the equator.
  const metresPerPixel = (lat: number, zoom: number) => (156_543.034 * Math.cos((lat * Math.PI) / 180)) / 2 ** zoom;

  interface Drawn {
    draw(): void;
    element?: Element;
  }

  class GridMap extends Settable {
    /** The origin is the middle of the map. */
    layer = document.createElement('div');
    /** The page's own overlays lie above markers and circles. */
    front = document.createElement('div');
    /**
     * Whatever has to be placed anew when the centre, the zoom or the size changes.
     */
    drawn = new Set<Drawn>();
    constructor(
      readonly div: HTMLElement,
      options: Options = {},
    ) {
      super();
      // Appended, so the page's own styles of the element stay. Without `touch-action:none` the
      // browser would take over a drag by finger and cancel its pointer events.
      div.style.cssText += ';position:relative;overflow:hidden;touch-action:none;background-color:#e8eee6;cursor:grab';
      this.layer.style.cssText = 'position:absolute;left:50%;top:50%;width:0;height:0';
      this.front.style.cssText = 'position:absolute;z-index:10';
      this.layer.append(this.front);
      div.replaceChildren(this.layer);
      for (const { name, lat, lng } of known) {
        if (lat === undefined || lng === undefined) continue;
        const label = document.createElement('span');
        label.textContent = `● ${name}`;
        label.style.cssText = 'position:absolute;white-space:nowrap;font:12px sans-serif;color:#53655a;pointer-events:none';
        this.layer.append(label);
        this.drawn.add({ draw: () => this.place(label, { lat, lng }, -5, -8) });
      }
      this.#listen();
      // The pattern's offset depends on the size of the element, so a resize has to redraw it.
      new ResizeObserver(() => this.changed()).observe(div);
      // Comes last because it draws for the first time. The defaults guarantee a centre and a
      // zoom, without which no position can be computed.
      this.setOptions({ center: { lat: 35.68, lng: 139.76 }, zoom: 14, ...options });
    }
    get zoom() {
      return Number(this.options.zoom);
    }
    /**
     * Pixels from the middle of the map, right and down. The layer's origin lies there too, so the
     * result serves directly as `left` and `top`.
     */
    toPixel(given: PointLike) {
      const [point, middle] = [toWorld(given, this.zoom), toWorld(this.options.center as PointLike, this.zoom)];
      return { x: point.x - middle.x, y: point.y - middle.y };
    }
    fromPixel({ x, y }: { x: number; y: number }) {
      const middle = toWorld(this.options.center as PointLike, this.zoom);
      return fromWorld({ x: middle.x + x, y: middle.y + y }, this.zoom);
    }
    /**
     * `x` and `y` shift the element in pixels, so that a point other than its top left corner lies
     * on the position.
     */
    place(element: HTMLElement, given: PointLike, x = 0, y = 0) {
      const pixel = this.toPixel(given);
      element.style.left = `${pixel.x + x}px`;
      element.style.top = `${pixel.y + y}px`;
    }
    override changed() {
      const { x, y } = toWorld(this.options.center as PointLike, this.zoom);
      const line = (angle: number) => `repeating-linear-gradient(${angle}deg,#cfdccb 0 1px,transparent 1px 64px)`;
      this.div.style.backgroundImage = `${line(0)},${line(90)}`;
      const { clientWidth, clientHeight } = this.div;
      this.div.style.backgroundSize = '64px 64px';
      // Moves the pattern with the map. It repeats every 64 pixels, so the remainder is enough: a
      // width of 360 and x = 1000 give 180 - 1000 = -820, and so -52px.
      this.div.style.backgroundPosition = `${(clientWidth / 2 - x) % 64}px ${(clientHeight / 2 - y) % 64}px`;
      for (const each of this.drawn) each.draw();
    }
    setCenter = (center: PointLike) => this.setOptions({ center });
    setZoom = (zoom: number) => this.setOptions({ zoom });
    /**
     * Has to follow `setCenter`, since fields are set in order. It jumps there without an
     * animation.
     */
    panTo = this.setCenter;
    panBy = (x: number, y: number) => this.setOptions({ center: this.fromPixel({ x, y }) });
    fitBounds(bounds: LatLngBounds) {
      // Leaves 45 pixels free on each side. An element without a size yet counts as 360 pixels, of
      // which 270 remain.
      const [width, height] = [(this.div.clientWidth || 360) - 90, (this.div.clientHeight || 360) - 90];
      const fits = (zoom: number) => {
        const [low, high] = [toWorld(bounds.getSouthWest(), zoom), toWorld(bounds.getNorthEast(), zoom)];
        // y grows southwards, so the southern corner has the larger one.
        return high.x - low.x <= width && low.y - high.y <= height;
      };
      // Searches from the closest zoom outwards, so the first that fits shows the most detail; a
      // single point stays at 21. At zoom 1 the search ends even if the bounds don't fit.
      let zoom = 21;
      while (zoom > 1 && !fits(zoom)) zoom -= 1;
      this.setOptions({ center: bounds.getCenter(), zoom });
    }
    #listen() {
      let from: { x: number; y: number } | undefined;
      let moved = false;
      const { div } = this;
      div.addEventListener('pointerdown', ({ clientX: x, clientY: y }) => {
        from = { x, y };
        moved = false;
      });
      div.addEventListener('pointermove', ({ clientX: x, clientY: y }) => {
        // Movements under 5 pixels still count as a click, as a finger hardly ever rests quite
        // still.
        if (!from || (!moved && Math.hypot(x - from.x, y - from.y) < 5)) return;
        if (!moved) trigger(this, 'dragstart');
        moved = true;
        // The centre moves against the pointer, so the ground seems to stick to it: 10 pixels to
        // the right move the centre 10 to the left.
        this.panBy(from.x - x, from.y - y);
        // Each step is measured from the last one, because the centre has already moved.
        from = { x, y };
      });
      const end = () => {
        from = undefined;
      };
      for (const name of ['pointerup', 'pointerleave', 'pointercancel']) div.addEventListener(name, end);
      div.addEventListener('click', ({ clientX, clientY }) => {
        // The click follows the release of the pointer, so `moved` is reset only at the next
        // press; otherwise each drag would end in a click.
        if (moved) return;
        const { left, top, width, height } = div.getBoundingClientRect();
        // From the corner of the window to the middle of the map, which is what `fromPixel` and
        // `toPixel` count from.
        const [x, y] = [clientX - left - width / 2, clientY - top - height / 2];
        const tapped = known.find(({ lat, lng }) => {
          if (lat === undefined || lng === undefined) return false;
          const dot = this.toPixel({ lat, lng });
          // A click within 16 pixels of a place's dot counts as a click on the place.
          return Math.hypot(dot.x - x, dot.y - y) < 16;
        });
        // `stop` keeps the real service from opening a window of its own about the place.
        trigger(this, 'click', { latLng: this.fromPixel({ x, y }), placeId: tapped?.id, stop() {} });
      });
      div.addEventListener('wheel', (event) => {
        event.preventDefault();
        // One step per event, however far the wheel turned; scrolling down zooms out.
        this.setOptions({ zoom: Math.max(2, Math.min(21, this.zoom - Math.sign(event.deltaY))) });
      });
    }
  }

  /** Base class of markers and circles. */
  abstract class Shape extends Settable implements Drawn {
    map: GridMap | null = null;
    element = document.createElement('div');
    /**
     * Runs before the fields of `Marker` and `Circle` exist, yet may already draw. `drawOn`
     * therefore has to be a method and must not use such fields.
     */
    constructor({ map = null, ...options }: Options = {}) {
      super();
      this.setOptions(options);
      this.setMap(map as GridMap | null);
    }
    setMap(map: GridMap | null) {
      // Leaves the old map first, so a shape is never drawn on two; null only takes it off.
      this.map?.drawn.delete(this);
      this.element.remove();
      this.map = map ?? null;
      if (!map) return;
      map.drawn.add(this);
      map.layer.append(this.element);
      this.draw();
    }
    abstract drawOn(map: GridMap): void;
    draw() {
      if (!this.map || !this.element) return;
      const { zIndex, clickable } = this.options;
      const events = clickable === false ? 'none' : 'auto';
      // Replaces all styles, including those from the last drawing, so `drawOn` has to set size,
      // position and looks each time.
      this.element.style.cssText = `position:absolute;z-index:${Number(zIndex ?? 0)};pointer-events:${events}`;
      this.drawOn(this.map);
    }
    override changed() {
      this.draw();
    }
  }

  interface Icon {
    path: string;
    scale: number;
    fillColor: string;
    fillOpacity: number;
    anchor: { x: number; y: number };
  }

  class Marker extends Shape {
    setAnimation() {}
    setClickable = (clickable: boolean) => this.setOptions({ clickable });
    setIcon = (icon: Icon) => this.setOptions({ icon });
    setPosition = (position: PointLike) => this.setOptions({ position });
    setZIndex = (zIndex: number) => this.setOptions({ zIndex });
    drawOn(map: GridMap) {
      const { position, icon } = this.options;
      // Nothing is placed until both are known; a later `setPosition` or `setIcon` draws again.
      if (!position || !icon) return;
      const { path, scale, fillColor, fillOpacity, anchor } = icon as Icon;
      this.element.className = 'map-marker';
      this.element.innerHTML = `<svg width="${40 * scale}" height="${40 * scale}" viewBox="0 0 40 40" style="display:block"><path/></svg>`;
      const shape = this.element.querySelector('path');
      // Set as attributes instead of written into the markup, so that no character in these values
      // can break it.
      for (const [name, value] of Object.entries({ d: path, fill: fillColor, 'fill-opacity': fillOpacity }))
        shape?.setAttribute(name, String(value));
      // The anchor is given in the icon's own units and grows with it: an anchor of (20, 40) at
      // scale 1.5 shifts the marker by -30 and -60 pixels.
      map.place(this.element, position as PointLike, -anchor.x * scale, -anchor.y * scale);
    }
  }

  class Circle extends Shape {
    setCenter = (center: PointLike) => this.setOptions({ center });
    setRadius = (radius: number) => this.setOptions({ radius });
    drawOn(map: GridMap) {
      const { center, radius, fillColor, fillOpacity, strokeColor, strokeWeight } = this.options;
      if (!center) return;
      // The radius in pixels. At the equator and zoom 14 a pixel covers about 9.55 m, so 955 m
      // become about 100 pixels. The border lies within this size because of `border-box`.
      const size = Number(radius) / metresPerPixel(toPoint(center as PointLike).lat, map.zoom);
      this.element.className = 'map-circle';
      Object.assign(this.element.style, {
        width: `${2 * size}px`,
        height: `${2 * size}px`,
        borderRadius: '50%',
        boxSizing: 'border-box',
      });
      this.element.style.border = `${Number(strokeWeight)}px solid ${String(strokeColor)}`;
      this.element.style.background = `color-mix(in srgb, ${String(fillColor)} ${Number(fillOpacity) * 100}%, transparent)`;
      map.place(this.element, center as PointLike, -size, -size);
    }
    getBounds() {
      const { lat, lng } = toPoint(this.options.center as PointLike);
      const high = Number(this.options.radius) / 111_320;
      // Degrees of longitude get narrower away from the equator: at latitude 60, a radius of
      // 1,113.2 m is 0.01 degrees high but 0.02 wide.
      const wide = high / Math.cos((lat * Math.PI) / 180);
      return new LatLngBounds({ lat: lat - high, lng: lng - wide }, { lat: lat + high, lng: lng + wide });
    }
  }

  /** Base class of the application's own overlays, which bring `onAdd`, `draw` and `onRemove`. */
  class OverlayView {
    map: GridMap | null = null;
    onAdd() {}
    draw() {}
    onRemove() {}
    setMap(map: GridMap | null) {
      if (this.map) {
        this.map.drawn.delete(this);
        // Called while `map` is still the old one, so the overlay can still reach its panes and
        // projection.
        this.onRemove();
      }
      this.map = map;
      if (!map) return;
      // The real service adds it later too; callers finish their own set-up first.
      setTimeout(() => {
        // The overlay may have been taken off or moved to another map in the meantime.
        if (this.map !== map) return;
        map.drawn.add(this);
        // Before `draw`, which may rely on elements that `onAdd` creates.
        this.onAdd();
        this.draw();
      });
    }
    getPanes = () => ({ markerLayer: this.map?.front });
    /**
     * Counts from the middle of the map, like the elements in the pane above, which lies at the
     * layer's origin.
     */
    getProjection = () => ({
      fromLatLngToDivPixel: (point: PointLike) => this.map?.toPixel(point) ?? null,
    });
  }

  class Pair {
    constructor(
      public x: number,
      public y: number,
    ) {}
  }

  const AutocompleteSuggestion = {
    async fetchAutocompleteSuggestions({ input }: { input: string }) {
      const wanted = input.trim().toLowerCase();
      // Finds the text anywhere in either name or the address, regardless of case. An empty input
      // finds every place, since each text contains the empty one.
      const found = known.filter(({ name, english, address }) => `${name} ${english} ${address}`.toLowerCase().includes(wanted));
      const suggestions = found.map(({ id, name, address }) => ({
        placePrediction: {
          placeId: id,
          text: { text: `${name}、${address}` },
          mainText: { text: name },
          secondaryText: { text: address },
        },
      }));
      return { suggestions };
    },
  };

  class MapPlace {
    id: string;
    constructor({ id }: { id: string }) {
      this.id = id;
    }
    /** Sets the requested fields only. */
    async fetchFields({ fields }: { fields: string[] }) {
      const { name, address, lat, lng } = known.find(({ id }) => id === this.id) ?? {};
      // True for an unknown id as well as for the place without coordinates, which the search
      // still suggests.
      if (lat === undefined || lng === undefined)
        throw Object.assign(new Error('The Place ID is no longer valid.'), { code: 'NOT_FOUND' });
      const facts: Options = { displayName: name, formattedAddress: address, location: new LatLng(lat, lng) };
      // A requested field that isn't among the facts is set to undefined.
      for (const field of fields) Object.assign(this, { [field]: facts[field] });
      return { place: this };
    }
  }

  const removeListener = (listener?: { remove(): void } | null) => listener?.remove();
  const page = window as unknown as { google: object; initMap?: () => void };
  page.google = {
    maps: {
      event: { addListener, removeListener },
      places: { AutocompleteSuggestion, Place: MapPlace },
      LatLng,
      LatLngBounds,
      Map: GridMap,
      Marker,
      Circle,
      OverlayView,
      Point: Pair,
    },
  };
  // The page's callback may use `google.maps` at once, so it comes after the assignment; a page
  // without one is fine.
  page.initMap?.();
}

/**
 * Built once, when the module loads. The block defines `__name`, a helper that a transpiler may
 * have put into the function's text, and keeps it out of the page's global names.
 */
const script = `{const __name = (value) => value; (${mapScript.toString()})(${JSON.stringify(places)});}`;

export const mapService = (call: Call) => call.send(200, 'text/javascript; charset=utf-8', script);

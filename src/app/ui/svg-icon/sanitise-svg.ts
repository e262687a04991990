const svgNamespace = 'http://www.w3.org/2000/svg';

const elements = new Set(
  `svg g defs symbol use title desc path rect circle ellipse line polyline polygon text tspan
  linearGradient radialGradient stop clipPath mask pattern`.split(/\s+/),
);

const attributes = new Set(
  `id class role viewBox preserveAspectRatio width height x y x1 y1 x2 y2 cx cy r rx ry fx fy dx dy
  d points transform offset opacity color fill fill-opacity fill-rule stroke stroke-width
  stroke-opacity stroke-linecap stroke-linejoin stroke-miterlimit stroke-dasharray
  stroke-dashoffset stop-color stop-opacity clip-path clip-rule mask clipPathUnits maskUnits
  maskContentUnits patternUnits patternTransform gradientUnits gradientTransform spreadMethod
  font-family font-size font-weight text-anchor href xlink:href`.split(/\s+/),
);

/**
 * The drawing of an SVG markup, rebuilt from the elements and attributes that draw: scripts, event
 * handlers, foreign content and everything that leads out of the drawing stay behind.
 */
export function sanitiseSvg(markup: string): SVGElement | null {
  let drawing = drawings.get(markup);
  if (drawing === undefined) {
    // The parsed document is inert: nothing in it runs or loads.
    const source = new DOMParser().parseFromString(markup, 'text/html').querySelector('svg');
    drawing = source && (copy(source) as SVGElement);
    drawings.set(markup, drawing);
  }
  return drawing && (drawing.cloneNode(true) as SVGElement);
}

/** A long list shows the same few pictograms hundreds of times. */
const drawings = new Map<string, SVGElement | null>();

function copy(source: Element): Element {
  const target = document.createElementNS(svgNamespace, source.localName);
  for (const { name, value } of source.attributes) {
    if (attributes.has(name) && staysInside(name, value)) target.setAttribute(name, value);
  }
  for (const child of source.childNodes) {
    if (child instanceof Text) target.append(child.data);
    else if (child instanceof Element && isDrawing(child)) target.append(copy(child));
  }
  return target;
}

const isDrawing = (element: Element) =>
  element.namespaceURI === svgNamespace && elements.has(element.localName);

/** References lead to a part of the same drawing ("#gradient", "url(#gradient)") or are dropped. */
function staysInside(name: string, value: string): boolean {
  return name.endsWith('href') ? value.startsWith('#') : !/url\((?!\s*['"]?#)|\\/i.test(value);
}

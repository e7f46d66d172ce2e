import { parseAst } from 'vite';

/** What is loaded at the start of a portal, of all that a feature takes part in. */
const AT_START = /^(home|listeners|shellPieces|startSteps)$/;

/** A part of a program, of whatever kind. */
interface Node {
  type?: string;
  name?: string;
  value?: string;
  key?: Node;
  source?: Node;
}

/** The files that a feature brings there: for `shellPieces: { home: { landlord: [() => import('./news')] } }` it is "./news" of "landlord". */
export function portalParts(code: string): { portal: string; path: string }[] {
  const found: { portal: string; path: string }[] = [];
  const constants = new Map<string, Node | null>();
  for (const statement of parseAst(code).body) {
    const declaration = statement.type === 'ExportNamedDeclaration' ? statement.declaration : statement;
    if (declaration?.type !== 'VariableDeclaration') continue;
    for (const { id, init } of declaration.declarations) if (id.type === 'Identifier') constants.set(id.name, init as Node | null);
  }

  /** `around` are the constants that hold it: a property may have the name of one of them. */
  const follow = (node: Node, names: string[], around: readonly unknown[] = []): void => {
    const [part = '', ...rest] = names;
    if (node.type === 'ImportExpression' && AT_START.test(part)) {
      found.push({ portal: rest[part === 'shellPieces' ? 1 : 0]!, path: node.source!.value! });
    }
    const inside = node.type === 'Property' ? [...names, node.key!.name ?? node.key!.value!] : names;
    const meant = node.type === 'Identifier' ? constants.get(node.name!) : undefined;
    if (meant && !around.includes(meant)) follow(meant, inside, [...around, meant]);
    for (const child of Object.values(node).flat()) if (child && typeof child === 'object') follow(child as Node, inside, around);
  };
  const feature = constants.get('feature');
  // One that depends on the device brings nothing to a browser.
  if (feature?.type === 'ObjectExpression') follow(feature, []);
  return found;
}

// Names the members that nobody uses: of classes, and of objects that others know by their name, such as `api`.
import { readdirSync, readFileSync } from "node:fs";
import { relative, resolve } from "node:path";
import { SyntaxKind as Kind } from "typescript/ast";
import { API, SymbolFlags } from "typescript/sync";

/** Used by the language, by React, or by an app that wants to know of slow frames. */
const USED_ELSEWHERE = ["toString", "name", "getDerivedStateFromError", "handleAppPeriodicPerfMetricsMedianReport"];
const MEMBERS = [Kind.MethodDeclaration, Kind.PropertyDeclaration, Kind.GetAccessor, Kind.PropertyAssignment];
MEMBERS.push(Kind.ShorthandPropertyAssignment);
const ACCESSES = [Kind.PropertyAccessExpression, Kind.QualifiedName];

const api = new API({ cwd: process.cwd() });
const [{ program, checker }] = api.createSnapshot({ openProjects: [resolve("tsconfig.json")] }).getProjects();

/** The class or the object that a member stands in; nothing where an interface or a base says what it must have. */
function ownerOf({ kind, parent, name, modifiers }) {
  if (!MEMBERS.includes(kind) || name.kind !== Kind.Identifier) return;
  if (modifiers?.some(({ kind }) => kind === Kind.OverrideKeyword)) return;
  const isImplementing = parent.heritageClauses?.some(({ token }) => token === Kind.ImplementsKeyword);
  if (parent.kind === Kind.ClassDeclaration) return isImplementing ? undefined : parent;
  const object = parent.parent;
  const isTop = object.kind === Kind.VariableDeclaration && object.parent.parent.parent.kind === Kind.SourceFile;
  return isTop && !object.type ? object : undefined;
}

const members = [];
const reads = [];
const patterns = [];
/** Identifiers that read no member, so that an object may be handed on as a whole. */
const wholes = [];
/** Names that are read in ways that don't say of what: `Pick<…, "name">`, and all that the benchmark reads. */
const readSomewhere = new Set(USED_ELSEWHERE);
for (const file of readdirSync("bench/page"))
  for (const [, name] of readFileSync(`bench/page/${file}`, "utf8").matchAll(/\.(\w+)/g)) readSomewhere.add(name);

function visit(node, file) {
  const { kind, parent, name } = node;
  const owner = file && ownerOf(node);
  if (owner) members.push({ file, owner, name });
  if (ACCESSES.includes(kind)) reads.push(name ?? node.right);
  else if (kind === Kind.BindingElement && parent.kind === Kind.ObjectBindingPattern) patterns.push(node);
  else if (kind === Kind.StringLiteral && parent.kind === Kind.LiteralType) readSomewhere.add(node.text);
  else if (kind === Kind.Identifier && !ACCESSES.includes(parent.kind) && parent.name !== node) wholes.push(node);
  node.forEachChild((child) => visit(child, file));
}
for (const path of program.getRootFileNames())
  visit(program.getSourceFile(path), /\/src\/.*(?<!\.test)\.tsx?$/.test(path) ? relative(".", path) : undefined);

const used = new Set();
const declarationsOf = (symbol) => (symbol?.declarations ?? []).map(({ path, index }) => `${path} ${index}`);
const use = (symbol) => declarationsOf(symbol).forEach((place) => void used.add(place));
const isUsed = (symbol) => declarationsOf(symbol).some((place) => used.has(place));
const symbolsOf = (nodes, names) => checker.getSymbolAtLocation(nodes.filter(({ text }) => names.has(text)));
symbolsOf(reads, new Set(members.map(({ name }) => name.text))).forEach(use);
for (const symbol of symbolsOf(wholes, new Set(members.map(({ owner }) => owner.name.text))))
  use(symbol && symbol.flags & SymbolFlags.Alias ? checker.getAliasedSymbol(symbol) : symbol);

const symbols = checker.getSymbolAtLocation(members.map(({ name }) => name));
for (const [i, { file, owner, name }] of members.entries()) {
  if (readSomewhere.has(name.text) || isUsed(symbols[i])) continue;
  if (owner.kind === Kind.VariableDeclaration && isUsed(checker.getSymbolAtLocation(owner.name))) continue;
  for (const pattern of patterns.filter((pattern) => (pattern.propertyName ?? pattern.name).text === name.text))
    use(checker.getPropertyOfType(checker.getTypeAtLocation(pattern.parent), name.text));
  if (isUsed(symbols[i])) continue;
  console.error(`${file}: nobody uses ${name.text} of ${owner.name.text}.`);
  process.exitCode = 1;
}
api.close();

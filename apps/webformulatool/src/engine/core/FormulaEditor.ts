/*
 * Builds an editor from registered component classes and lets the parts call one another through
 * two name tables, services and commands. The constructor merges the options, connects the host,
 * builds "ui" and starts loading the typesetter; the other components follow when that is done.
 * Readiness and the first drawn formula are separate moments: ready() waits for the components,
 * onFormula() for takeEarly(). Components and surroundings are static, shared by all editors, and
 * the surroundings must be registered before an editor is made.
 */
import { commonUtils } from './commonUtils.ts'
import type { Component } from './Component.ts'
import type { FormulaClass } from './drawing.ts'
import {
  defaultOptions,
  type CallerOptions,
  type EditorOptions,
  type Protocol,
  type ResourceOptions,
} from './editorOptions.ts'
import { answerHostMessages } from './hostMessages.ts'
import type { HostWebService } from './HostWebService.ts'
import type { CommandName, Commands, ServiceName, ServiceObject, Services } from './registry.ts'

type Operation = (...args: unknown[]) => unknown
type ReadyCallback = (this: FormulaEditor, editor: FormulaEditor) => void

/**
 * The key names the operation that requestService calls; request hands out the whole service
 * object.
 */
interface ServiceEntry {
  provider: object
  key: string
  service: Record<string, Operation>
}

interface CommandEntry {
  executor: object
  execFn: Operation
}

export type ComponentName = 'ui' | 'parser' | 'render' | 'position' | 'syntax' | 'control' | 'print'

type OptionsOf<Name extends ComponentName> = Name extends keyof EditorOptions ? EditorOptions[Name] : undefined

export type ComponentClass<Name extends ComponentName = ComponentName> = new (
  editor: FormulaEditor,
  options: OptionsOf<Name>,
) => Component

/** What the page's start module supplies before any editor is made. */
export interface EditorSurroundings {
  /** Makes the typesetter ready and gives its paper class. */
  loadResources(resource: ResourceOptions): Promise<FormulaClass>
  createWebService(protocol: Protocol): HostWebService
  /** The editor can't start: its resources don't load or a component can't be built. */
  reportFailure(error: unknown): void
}

/** Holds the components' services and commands: they know one another by name only. */
export class FormulaEditor {
  private static readonly componentTable = new Map<ComponentName, ComponentClass>()
  private static surroundings: EditorSurroundings

  /** Components are built in the order of their first registration. */
  static registerComponents<Name extends ComponentName>(name: Name, component: ComponentClass<Name>): void {
    // Registering a name again replaces the class but keeps its first place in the building order.
    FormulaEditor.componentTable.set(name, component as ComponentClass)
  }

  static registerSurroundings(surroundings: EditorSurroundings): void {
    FormulaEditor.surroundings = surroundings
  }

  readonly options: EditorOptions
  readonly container: HTMLElement
  readonly services = new Map<ServiceName, ServiceEntry>()
  readonly commands = new Map<CommandName, CommandEntry>()
  FormulaClass: FormulaClass | null = null
  readonly components = new Map<ComponentName, Component>()
  /**
   * Stays unset when the options name no protocol.
   */
  tovinWebService!: HostWebService
  private _readyState = false
  private readonly _callbacks: ReadyCallback[] = []
  /**
   * Actions waiting for the first formula; null once takeEarly has run, which is how onFormula
   * knows to act directly.
   */
  private early: (() => void)[] | null = []

  constructor(container: HTMLElement, options: CallerOptions = {}) {
    // Merging into a fresh object keeps this editor's settings out of the shared defaults.
    this.options = commonUtils.extend(true, {} as EditorOptions, defaultOptions, options)
    this.container = container
    this.initWebService()
    // The keyboard shows while the typesetter is on its way.
    this.initComponent('ui')
    this.initResource()
  }

  isReady(): boolean {
    return this._readyState
  }

  ready(callback: ReadyCallback): void {
    // The state is set before the waiting callbacks run, so one registered from inside a callback
    // is called at once, ahead of those still queued.
    if (this._readyState) callback.call(this, this)
    else this._callbacks.push(callback)
  }

  /**
   * Runs what the teacher or the host asks of the formula. What comes before the first one is drawn is kept until then:
   * it would be drawn over.
   */
  onFormula(action: () => void): void {
    if (this.early) this.early.push(action)
    else action()
  }

  /** The first formula is drawn. */
  takeEarly(): void {
    const early = this.early ?? []
    // Cleared before the loop, so that an action which calls onFormula itself runs directly
    // instead of joining a list nobody reads again. A second takeEarly finds null and does
    // nothing.
    this.early = null
    for (const action of early) action()
  }

  getContainer(): HTMLElement {
    return this.container
  }

  getDocument(): Document {
    return this.container.ownerDocument
  }

  getFormulaClass(): FormulaClass | null {
    return this.FormulaClass
  }

  getOptions(): EditorOptions {
    return this.options
  }

  registerService<Name extends ServiceName>(name: Name, provider: object, service: ServiceObject<Name>): void {
    const operations = service as unknown as Record<string, Operation>
    // Replaces the operations in the caller's own object with bound ones, so they keep their
    // receiver even when taken out through request. Arrow functions aren't affected by the
    // binding.
    for (const [key, operation] of Object.entries(operations)) operations[key] = operation.bind(provider)
    // The last key in insertion order becomes the default operation: an object written as on, off,
    // trigger, fire gives "fire". An empty object would leave no key to call.
    this.services.set(name, { provider, key: Object.keys(operations).pop()!, service: operations })
  }

  requestService<Name extends ServiceName>(name: Name, ...args: Parameters<Services[Name]>): ReturnType<Services[Name]> {
    const { service, key } = this.findService(name)
    return service[key]!(...args) as ReturnType<Services[Name]>
  }

  request<Name extends ServiceName>(name: Name): ServiceObject<Name> {
    return this.findService(name).service as unknown as ServiceObject<Name>
  }

  registerCommand<Name extends CommandName>(name: Name, executor: object, execFn: Commands[Name]): void {
    // Unlike a service, the function is stored unbound and gets its receiver at each execCommand.
    this.commands.set(name, { executor, execFn: execFn as Operation })
  }

  execCommand<Name extends CommandName>(name: Name, ...args: Parameters<Commands[Name]>): ReturnType<Commands[Name]> {
    const command = this.commands.get(name)
    if (!command) throw new Error(`FormulaEditor: not found command, ${name}`)
    return command.execFn.apply(command.executor, args) as ReturnType<Commands[Name]>
  }

  private findService(name: ServiceName): ServiceEntry {
    const entry = this.services.get(name)
    if (!entry) throw new Error(`FormulaEditor: not found service, ${name}`)
    return entry
  }

  private initResource(): void {
    // Both functions are taken off the object and called without it, so they can't rely on "this"
    // being the surroundings.
    const { loadResources, reportFailure } = FormulaEditor.surroundings
    loadResources(this.options.resource)
      .then((formulaClass) => {
        this.FormulaClass = formulaClass
        this.initComponents()
        // Set only after every component is built, so ready callbacks can use all the services
        // these have registered. A failed load, a throwing constructor and a throwing callback all
        // end in reportFailure.
        this._readyState = true
        this.triggerReady()
      })
      .catch(reportFailure)
  }

  private initWebService(): void {
    const { protocol } = this.options.ui
    if (!protocol) return
    this.tovinWebService = FormulaEditor.surroundings.createWebService(protocol)
    // This also registers the command "ready", so it must come before the page's start runs that
    // command.
    answerHostMessages(this, this.tovinWebService)
  }

  private initComponents(): void {
    // Skips "ui", which the constructor has already built; a second one would replace its entry
    // and register its services again.
    for (const name of FormulaEditor.componentTable.keys()) if (!this.components.has(name)) this.initComponent(name)
  }

  private initComponent(name: ComponentName): void {
    const Component = FormulaEditor.componentTable.get(name)
    if (Component) this.components.set(name, new Component(this, this.options[name as keyof EditorOptions] as never))
  }

  private triggerReady(): void {
    // Each callback leaves the queue before it is called, so none can run twice.
    for (let callback = this._callbacks.shift(); callback; callback = this._callbacks.shift()) callback.call(this, this)
  }
}

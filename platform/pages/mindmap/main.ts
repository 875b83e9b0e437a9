import MindElixir, { type MindElixirData, SIDE } from 'mind-elixir'
import 'mind-elixir/style.css'
import { texts } from '../texts'
import './mindmap.css'
import { addTools } from './tools'

const isEditable = new URLSearchParams(location.search).get('edit') === 'true'

const map = new MindElixir({
  el: 'main',
  direction: SIDE,
  editable: isEditable,
  keypress: isEditable,
  contextMenu: false,
  toolBar: false,
  newTopicName: texts.child,
  theme: {
    name: 'lesson',
    palette: ['#1486fa', '#f29734', '#45b97c', '#ac73ff', '#f73859', '#12a5b8', '#c9a400'],
    cssVar: { '--bgcolor': '#fff', '--root-bgcolor': '#0d6fd8', '--root-color': '#fff', '--main-radius': '10px', '--root-radius': '14px' },
  },
})

/** Without data the page starts with a map of its own. */
function show(data: MindElixirData): void {
  map.refresh(data)
  map.clearHistory?.()
  map.scaleFit()
}

const ready = map.init(MindElixir.new(texts.topic))

addEventListener('message', async ({ source, data }: MessageEvent<{ type?: string; data?: MindElixirData } | undefined>) => {
  if (source !== parent || data?.type !== 'sendData' || !data.data?.nodeData) return
  // The first map moves to the middle when its fonts are there, and would take this one along.
  await ready
  show(data.data)
})

/** The page around this one keeps the whole map after each change. */
function report(): void {
  parent.postMessage(JSON.parse(map.getDataString()), '*')
}

void ready.then(() => {
  if (!isEditable) return
  addTools(map, document.querySelector('nav')!, report)
  map.bus.addListener('operation', report)
})

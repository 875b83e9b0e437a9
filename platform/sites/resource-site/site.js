// Only what the page's own back end has opened counts; it keeps the key of the messages.
const container = new URL(document.referrer || location.href).origin

async function ask(path, body) {
  const response = await fetch(`/services/resource-site/${path}`, { method: 'POST', body: JSON.stringify({ container, ...body }) })
  return response.json()
}

/**
 * The back end turns the command into the text to post. The browser delivers it only if the parent
 * still has the origin `container`.
 */
async function send(command) {
  const { text } = await ask('write', { command })
  parent.postMessage(text, container)
}

/**
 * `replaceChildren` drops the earlier cards, so a second sign-in does not show them twice.
 */
function show({ teacher, resources }) {
  document.getElementById('teacher').textContent = teacher ? `${teacher}，欢迎回来` : '未登录'
  document.getElementById('resources').replaceChildren(...resources.map(({ name, about, cover }) => {
    const card = document.createElement('article')
    const picture = Object.assign(document.createElement('img'), { src: cover, alt: '' })
    const title = Object.assign(document.createElement('h2'), { textContent: name })
    card.append(picture, title, Object.assign(document.createElement('p'), { textContent: about }))
    return card
  }))
}

// Text from the container's origin goes to the back end to be read; a `login_auth` is confirmed
// with "received" before its page is shown.
window.addEventListener('message', async ({ data, origin }) => {
  if (origin !== container || typeof data !== 'string') return
  const { command, page } = await ask('read', { text: data })
  if (command !== 'login_auth') return
  await send('received')
  show(page)
})

// Comes after the listener is in place, so the container's answer cannot be missed.
void send('ready')

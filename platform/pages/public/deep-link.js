// Stands in for the deep-link service: no phone app is installed here, so it only keeps what a page asked for.
window.MobLink = (link) => { window.MobLink.last = link }
